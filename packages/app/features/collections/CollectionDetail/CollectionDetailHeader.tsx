import Box from '@mui/material/Box';
import { type RefObject, useEffect, useRef } from 'react';
import { AppHeader } from '~/core/frame/AppHeader';
import { BackgroundImageHeader } from '~/core/frame/BackgroundImageHeader';
import type { ScrollArea } from '~/core/frame/BaseLayout';
import { useRouter } from '~/core/router/useRouter';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';

interface CollectionDetailHeaderProps {
  title?: string | null;
  artistId?: string | null;
  imageUri?: string | null;
  scrollArea: RefObject<ScrollArea | null>;
}

const barPlace = {
  position: 'fixed',
  top: 0,
  left: 0,
  right: 0,
  zIndex: 'appBar',
  pt: safeAreaStyles.safeAreaTop,
} as const;

/** From here on the bar covers the picture, a little more with each pixel. */
const coverFrom = 20;

/** The collection's picture, and a bar that comes in front of it while the page scrolls. */
export function CollectionDetailHeader({ title, artistId, imageUri, scrollArea }: CollectionDetailHeaderProps) {
  const { routerPages, generatePath } = useRouter();
  const picture = useRef<HTMLDivElement>(null);
  const bar = useRef<HTMLDivElement>(null);
  const defaultBackPage = artistId ? generatePath(routerPages.ArtistCollections, { artistId }) : undefined;

  useEffect(() => {
    const area = scrollArea.current;
    // Written to the element itself: a drawing for each pixel would make the page stumble.
    function cover() {
      const { scrollTop = 0 } = area?.ref.current ?? {};
      if (!bar.current) return;
      bar.current.style.display = scrollTop > coverFrom ? 'block' : 'none';
      bar.current.style.opacity = String((scrollTop - coverFrom) / (picture.current?.clientHeight || 1));
    }
    cover();
    area?.addEventListener('scroll', cover);
    return () => area?.removeEventListener('scroll', cover);
  }, [scrollArea]);

  return (
    <>
      <Box ref={picture}>
        <BackgroundImageHeader imageUri={imageUri} loading={false} expectedRatio={212 / 375} />
      </Box>
      <Box sx={barPlace}>
        <AppHeader
          back
          type="modal"
          defaultBackPage={defaultBackPage}
          sx={{ bgcolor: 'transparent', '& button': { bgcolor: 'background.default' } }}
        />
      </Box>
      <Box ref={bar} sx={{ ...barPlace, display: 'none', bgcolor: 'background.default', maxWidth: 600, mx: 'auto' }}>
        <AppHeader back type="modal" defaultBackPage={defaultBackPage} title={title} />
      </Box>
    </>
  );
}

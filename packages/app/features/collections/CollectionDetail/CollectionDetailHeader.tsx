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

const barPosition = {
  position: 'fixed',
  top: 0,
  left: 0,
  right: 0,
  zIndex: 'appBar',
  pt: safeAreaStyles.safeAreaTop,
} as const;

/** The scroll position, in pixels, at which the bar begins to fade in over the image. */
const fadeStart = 20;

/** The collection's image, and a header bar that fades in over it while the page scrolls. */
export function CollectionDetailHeader({ title, artistId, imageUri, scrollArea }: CollectionDetailHeaderProps) {
  const { routerPages, generatePath } = useRouter();
  const picture = useRef<HTMLDivElement>(null);
  const bar = useRef<HTMLDivElement>(null);
  const defaultBackPage = artistId ? generatePath(routerPages.ArtistCollections, { artistId }) : undefined;

  useEffect(() => {
    const area = scrollArea.current;
    // Sets the styles without React: a render for each scroll event would make scrolling stutter.
    function updateBar() {
      const { scrollTop = 0 } = area?.ref.current ?? {};
      if (!bar.current) return;
      bar.current.style.display = scrollTop > fadeStart ? 'block' : 'none';
      bar.current.style.opacity = String((scrollTop - fadeStart) / (picture.current?.clientHeight || 1));
    }
    updateBar();
    area?.addEventListener('scroll', updateBar);
    return () => area?.removeEventListener('scroll', updateBar);
  }, [scrollArea]);

  return (
    <>
      <Box ref={picture}>
        <BackgroundImageHeader imageUri={imageUri} loading={false} expectedRatio={212 / 375} />
      </Box>
      <Box sx={barPosition}>
        <AppHeader
          back
          type="modal"
          defaultBackPage={defaultBackPage}
          sx={{ bgcolor: 'transparent', '& button': { bgcolor: 'background.default' } }}
        />
      </Box>
      <Box ref={bar} sx={{ ...barPosition, display: 'none', bgcolor: 'background.default', maxWidth: 600, mx: 'auto' }}>
        <AppHeader back type="modal" defaultBackPage={defaultBackPage} title={title} />
      </Box>
    </>
  );
}

/*
 * Shows a post's images as slides with arrows and a counter, and opens the tapped one in a viewer.
 * The carousel reports its position through `setIndex`; the arrows only ask it to scroll. The
 * first two images load at once, the others lazily.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import { IconButton, Image } from 'morvel-ui';
import { useState } from 'react';
import { ItemViewer } from '~/core/media/ItemViewer';
import { styleMixins } from '~/core/theme/styleMixins';
import { slideRow, useCarousel } from '~/core/widgets/useCarousel';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { useTranslator } from '~/locales/useTranslator';

/**
 * PostDetailBody gives this height to the media box, and the slides fill it with 100%.
 */
export const picturesHeight = 469;

/** A carousel of a post's images. A tap opens one in full screen, unless the fan may not see the post. */
export function PostPictures({ post }: { post: PostBoxFragment }) {
  const { t } = useTranslator('iconButton');
  // Entries without a uri are dropped and the order is kept: '/a', null, '/b' become two slides,
  // counted as 1/2 and 2/2.
  const pictures = (post.resources ?? []).flatMap(({ uri }) => uri ?? []);
  // A single image gets no arrows, no looping and no dragging.
  const hasMore = pictures.length > 1;
  // Decides which slide can be focused and is exposed to screen readers, besides feeding the
  // counter, which adds 1.
  const [index, setIndex] = useState(0);
  const [viewport, carousel] = useCarousel({ loop: hasMore, watchDrag: hasMore, duration: 22 }, setIndex);
  // The uri of the image in the viewer; undefined means closed. For a locked post it stays
  // undefined, because the slide buttons are disabled.
  const [viewed, setViewed] = useState<string>();

  return (
    <>
      <Box ref={viewport} sx={{ height: '100%', overflow: 'hidden' }}>
        <Box sx={{ ...slideRow, height: '100%' }}>
          {pictures.map((uri, position) => (
            <ButtonBase
              key={`${position} ${uri}`}
              aria-label={`${t('Zoom')} ${position + 1}`}
              aria-hidden={position !== index}
              tabIndex={position === index ? 0 : -1}
              disabled={!post.isAccessible}
              onClick={() => setViewed(uri)}
              sx={{ flex: '0 0 100%', minWidth: 0, ...styleMixins.ringInside() }}
            >
              <Image
                src={uri}
                alt={post.content ?? ''}
                draggable={false}
                loading={position > 1 ? 'lazy' : 'eager'}
                decoding="async"
                style={{ width: '100%', height: '100%', objectFit: 'contain' }}
              />
            </ButtonBase>
          ))}
        </Box>
        {hasMore && (
          <>
            <IconButton.ChevronLeft color="white" onClick={() => carousel?.scrollPrev()} sx={{ ...arrow, left: 8 }} />
            <IconButton.ChevronRight color="white" onClick={() => carousel?.scrollNext()} sx={{ ...arrow, right: 8 }} />
          </>
        )}
      </Box>
      <Typography variant="caption" component="span" sx={counter}>
        {`${index + 1}/${pictures.length}`}
      </Typography>
      <ItemViewer open={viewed !== undefined} resource={{ uri: viewed }} onClose={() => setViewed(undefined)} />
    </>
  );
}

/**
 * Half of the 64 px height is subtracted from 50% to centre the arrow vertically.
 */
const arrow = {
  position: 'absolute',
  top: 'calc(50% - 32px)',
  width: 64,
  height: 64,
  p: 0,
  filter: 'drop-shadow(0 0 3px rgb(0 0 0 / 60%))',
  '& svg': { fontSize: 64 },
} as const;

/**
 * Positioned against PostMedia's box, which is `relative`; outside the viewport element, it stays
 * put while slides move.
 */
const counter = {
  position: 'absolute',
  right: 12,
  bottom: 12,
  px: 3,
  py: 1,
  borderRadius: 5,
  bgcolor: 'rgba(0, 0, 0, 0.6)',
  color: 'white',
} as const;

/*
 * Puts its children on the middle one of three full-width carousel panes, so that a swipe either
 * way brings up an empty pane and clears the view of the video.
 */
import Box from '@mui/material/Box';
import useEmblaCarousel from 'embla-carousel-react';
import type { ReactNode } from 'react';
import { noDragInLandscape, slideRow } from '~/core/widgets/useCarousel';
import { ownSwipe } from '../shared/widgets/GiftStrip';

/**
 * On false the carousel doesn't start a drag, which leaves swipes inside an element marked with
 * `ownSwipe` to that element.
 */
const startsOutsideScroller = (_: unknown, { target }: Event) => !(target instanceof Element && target.closest(`[${ownSwipe}]`));

/** The overlay over the video, which the fan can swipe away to either side. */
export function OverlayPanes({ children }: { children: ReactNode }) {
  // Index 1 is the pane with the children; 0 and 2 are the empty ones.
  const [viewport] = useEmblaCarousel({ startIndex: 1, watchDrag: startsOutsideScroller, duration: 22, ...noDragInLandscape });
  return (
    <Box ref={viewport} sx={{ position: 'absolute', inset: 0, zIndex: 1, overflow: 'clip' }}>
      <Box sx={{ ...slideRow, height: '100%', '& > *': { flex: '0 0 100%', minWidth: 0 } }}>
        <Box />
        <Box>{children}</Box>
        <Box />
      </Box>
    </Box>
  );
}

import Box from '@mui/material/Box';
import useEmblaCarousel from 'embla-carousel-react';
import type { ReactNode } from 'react';
import { noDragInLandscape, slideRow } from '~/core/widgets/useCarousel';
import { ownSwipe } from '../shared/widgets/GiftStrip';

const isFree = (_: unknown, { target }: Event) => !(target instanceof Element && target.closest(`[${ownSwipe}]`));

/** Lies over the picture until the fan swipes it away, to either side. */
export function OverlayPanes({ children }: { children: ReactNode }) {
  const [viewport] = useEmblaCarousel({ startIndex: 1, watchDrag: isFree, duration: 22, ...noDragInLandscape });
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

import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { useInView } from 'react-intersection-observer';

/** Fills its place, but draws its content only once that place comes near the screen: for what fetches a lot. */
export function WhenNear({ children }: { children: ReactNode }) {
  // The second margin counts in what scrolls sideways; a browser that doesn't know it begins when the place is seen.
  const { ref, inView } = useInView({ triggerOnce: true, rootMargin: '300px', scrollMargin: '300px', fallbackInView: true });
  return (
    <Box ref={ref} sx={{ height: '100%' }}>
      {inView && children}
    </Box>
  );
}

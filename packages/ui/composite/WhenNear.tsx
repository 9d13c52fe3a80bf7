import Box from '@mui/material/Box';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { observe } from 'react-intersection-observer';

// The second margin counts in what scrolls sideways; a browser that doesn't know it begins when the place is seen.
const margins = { rootMargin: '300px', scrollMargin: '300px' };

/** Fills its place, but draws its content only once that place comes near the screen: for what fetches a lot. */
export function WhenNear({ children }: { children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);

  useEffect(() => {
    if (isNear || !place.current) return;
    return observe(place.current, (inView) => inView && setIsNear(true), margins, true);
  }, [isNear]);

  return (
    <Box ref={place} sx={{ height: '100%' }}>
      {isNear && children}
    </Box>
  );
}

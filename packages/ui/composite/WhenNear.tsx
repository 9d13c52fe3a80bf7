import Box from '@mui/material/Box';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { observe } from 'react-intersection-observer';

// `scrollMargin` is for what scrolls sideways. A browser that doesn't know it draws the content when it comes into view.
const margins = { rootMargin: '300px', scrollMargin: '300px' };

/** Keeps the place of its content, and draws it only when that place comes near the screen. For content that loads a lot. */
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

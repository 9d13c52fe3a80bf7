import Box from '@mui/material/Box';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { shareObserver } from './shareObserver';

// `scrollMargin` is for what scrolls sideways. A browser that doesn't know it draws the content when it comes into view.
const watch = shareObserver({ rootMargin: '300px', scrollMargin: '300px' });

/** Keeps the place of its content, and draws it only when that place comes near the screen. For content that loads a lot. */
export function LazyRender({ children }: { children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);

  useEffect(() => {
    if (isNear || !place.current) return;
    return watch(place.current, (entry) => setIsNear(entry?.isIntersecting ?? true));
  }, [isNear]);

  return (
    <Box ref={place} sx={{ height: '100%' }}>
      {isNear && children}
    </Box>
  );
}

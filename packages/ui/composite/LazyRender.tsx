import Box from '@mui/material/Box';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { shareObserver } from './shareObserver';

// `scrollMargin` is for horizontal scrolling. A browser without it renders the content when it comes into view.
const watch = shareObserver({ rootMargin: '300px', scrollMargin: '300px' });

/** Renders its content only when it comes near the viewport. For content that loads a lot. */
export function LazyRender({ children }: { children: ReactNode }) {
  const container = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);

  useEffect(() => {
    if (isNear || !container.current) return;
    return watch(container.current, (entry) => setIsNear(entry?.isIntersecting ?? true));
  }, [isNear]);

  return (
    <Box ref={container} sx={{ height: '100%' }}>
      {isNear && children}
    </Box>
  );
}

import Box from '@mui/material/Box';
import { landscapeScroll } from 'morvel-ui';
import { Children, type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { styleMixins } from '../theme/styleMixins';

interface PagerProps {
  /** Index of the page in view. */
  value: number;
  /** The reader has swiped to another page. */
  onChange?: (index: number) => void;
  disabled?: boolean;
  /** Slides to a page that is chosen from outside. */
  animated?: boolean;
  children: ReactNode;
}

const settleDelay = 100;

/** Pages side by side that can be swiped; the browser's scroll snapping moves them. */
export function Pager({ value, onChange, disabled = false, animated = true, children }: PagerProps) {
  const strip = useRef<HTMLDivElement>(null);
  const wasRendered = useRef(false);
  const latest = useRef({ value, onChange });
  useEffect(() => {
    latest.current = { value, onChange };
  });

  useLayoutEffect(() => {
    const element = strip.current;
    if (!element) return;
    const left = value * element.clientWidth;
    const behavior = animated && wasRendered.current ? 'smooth' : 'instant';
    wasRendered.current = true;
    if (Math.abs(element.scrollLeft - left) > 1) element.scrollTo({ left, behavior });
  }, [value, animated]);

  useEffect(() => {
    const element = strip.current;
    if (!element) return;
    let timer: number | undefined;

    function reportPage() {
      if (!element?.clientWidth) return;
      const index = Math.round(element.scrollLeft / element.clientWidth);
      if (index !== latest.current.value) latest.current.onChange?.(index);
    }
    // Only where the strip comes to rest counts; on the way it passes other pages.
    function onScroll() {
      window.clearTimeout(timer);
      timer = window.setTimeout(reportPage, settleDelay);
    }
    element.addEventListener('scroll', onScroll, { passive: true });
    return () => {
      window.clearTimeout(timer);
      element.removeEventListener('scroll', onScroll);
    };
  }, []);

  return (
    <Box
      ref={strip}
      sx={{
        display: 'flex',
        alignItems: 'flex-start',
        overflowX: disabled ? 'hidden' : 'auto',
        overflowY: 'hidden',
        ...(!disabled && landscapeScroll),
        overscrollBehaviorX: 'contain',
        // In a pager within a pager, a swipe beyond the last page moves the outer one.
        '& &': { overscrollBehaviorX: 'auto' },
        scrollSnapType: 'x mandatory',
        ...styleMixins.hideScrollbar(),
      }}
    >
      {Children.map(children, (child) => (
        <Box sx={{ flex: '0 0 100%', minWidth: 0, scrollSnapAlign: 'start', scrollSnapStop: 'always' }}>{child}</Box>
      ))}
    </Box>
  );
}

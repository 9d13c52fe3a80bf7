import { useLayoutEffect, useRef } from 'react';
import { usePageContext } from '../router/PageContext';
import { useScrollRestoreState } from './ScrollRestoreProvider';

/**
 * Restores the position of a horizontally scrolling list on Back. Give it the returned ref. `name` tells the lists of a page
 * apart. Until it `isFilled`, a list may be too short to be scrolled there.
 */
export function useHorizontalScrollRestore(name: string, isFilled: boolean) {
  const strip = useRef<HTMLDivElement>(null);
  const { pathname } = usePageContext().location;
  const { strips } = useScrollRestoreState();

  useLayoutEffect(() => {
    const element = strip.current;
    if (!element || !isFilled) return;
    const positions = strips.get(pathname) ?? new Map<string, number>();
    strips.set(pathname, positions);
    const left = positions.get(name);
    if (left) element.scrollLeft = left;

    const remember = () => void positions.set(name, element.scrollLeft);
    element.addEventListener('scroll', remember, { passive: true });
    return () => element.removeEventListener('scroll', remember);
  }, [pathname, name, isFilled, strips]);

  return strip;
}

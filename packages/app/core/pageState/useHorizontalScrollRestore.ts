import { useLayoutEffect, useRef } from 'react';
import { useShownPage } from '../router/shownPage';
import { useScrollRestoreState } from './ScrollRestoreProvider';

/**
 * Give the ref to a strip that scrolls sideways: Back finds it where it was. `name` tells the strips of a page apart. Until it
 * `isFilled`, a strip may be too short to be scrolled there.
 */
export function useHorizontalScrollRestore(name: string, isFilled: boolean) {
  const strip = useRef<HTMLDivElement>(null);
  const { pathname } = useShownPage().location;
  const { strips } = useScrollRestoreState();

  useLayoutEffect(() => {
    const element = strip.current;
    if (!element || !isFilled) return;
    const places = strips.get(pathname) ?? new Map<string, number>();
    strips.set(pathname, places);
    const left = places.get(name);
    if (left) element.scrollLeft = left;

    const remember = () => void places.set(name, element.scrollLeft);
    element.addEventListener('scroll', remember, { passive: true });
    return () => element.removeEventListener('scroll', remember);
  }, [pathname, name, isFilled, strips]);

  return strip;
}

import { type RefObject, useEffect } from 'react';

/** Who reads at the end of a page stays there when the keyboard, or a field that grows, takes room from it. */
export function useSteadyEnd(area: RefObject<HTMLElement | null>, isOn: boolean) {
  useEffect(() => {
    const element = area.current;
    if (!element || !isOn || typeof ResizeObserver === 'undefined') return;
    const isThere = () => element.scrollTop + element.clientHeight > element.scrollHeight - 2;
    let isAtEnd = isThere();
    const look = () => {
      isAtEnd = isThere();
    };
    const observer = new ResizeObserver(() => {
      if (isAtEnd) element.scrollTop = element.scrollHeight;
    });
    element.addEventListener('scroll', look);
    observer.observe(element);
    return () => {
      element.removeEventListener('scroll', look);
      observer.disconnect();
    };
  }, [area, isOn]);
}

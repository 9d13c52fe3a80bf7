import { type RefObject, useEffect } from 'react';

/** Keeps a page that is scrolled to its end there, also when the keyboard or a growing field takes room from it. */
export function useStickToBottom(area: RefObject<HTMLElement | null>, isOn: boolean) {
  useEffect(() => {
    const element = area.current;
    if (!element || !isOn || typeof ResizeObserver === 'undefined') return;
    const isScrolledToEnd = () => element.scrollTop + element.clientHeight > element.scrollHeight - 2;
    let isAtEnd = isScrolledToEnd();
    const onScroll = () => {
      isAtEnd = isScrolledToEnd();
    };
    const observer = new ResizeObserver(() => {
      if (isAtEnd) element.scrollTop = element.scrollHeight;
    });
    element.addEventListener('scroll', onScroll);
    observer.observe(element);
    return () => {
      element.removeEventListener('scroll', onScroll);
      observer.disconnect();
    };
  }, [area, isOn]);
}

import { type RefCallback, useState } from 'react';

function findScroller(element: Element) {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  }
  return null;
}

/** Whether an element stands on the screen or up to `margin` pixels beside it; give `ref` to the element. */
export function useNearScreen(margin: number) {
  const [isNear, setNear] = useState(false);
  const [ref] = useState<RefCallback<Element>>(() => (element: Element | null) => {
    // Where nothing is laid out, as in tests, nothing comes near.
    if (!element || typeof IntersectionObserver === 'undefined') return;
    // A margin counts only around the box that scrolls.
    const observer = new IntersectionObserver((entries) => setNear(entries.at(-1)?.isIntersecting ?? false), {
      root: findScroller(element),
      rootMargin: `${margin}px 0px`,
    });
    observer.observe(element);
    return () => observer.disconnect();
  });
  return [ref, isNear] as const;
}

export function findScrollParent(element: Element) {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  }
  return null;
}

/**
 * Calls back once, when an element stands on the screen or up to `margin` pixels beside it. Returns how to stop.
 * With `again` an element that is near already has to leave and come back first.
 */
export function onNearViewport(element: Element, margin: number, onNear: () => void, again = false) {
  // Where nothing is laid out, as in tests, nothing comes near.
  if (typeof IntersectionObserver === 'undefined') return undefined;
  let counts = !again;
  const observer = new IntersectionObserver(
    (entries) => {
      const isNear = entries.at(-1)?.isIntersecting;
      if (!isNear) counts = true;
      if (!isNear || !counts) return;
      observer.disconnect();
      onNear();
    },
    // A margin counts only around the box that scrolls.
    { root: findScrollParent(element), rootMargin: `${margin}px 0px` },
  );
  observer.observe(element);
  return () => observer.disconnect();
}

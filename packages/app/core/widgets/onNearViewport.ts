export function findScrollParent(element: Element) {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent;
  }
  return null;
}

/**
 * Calls back once, when an element is in the viewport or up to `margin` pixels above or below. Returns a function that stops it.
 * With `again`, an element that is near already has to leave and come back first.
 */
export function onNearViewport(element: Element, margin: number, onNear: () => void, again = false) {
  // Missing in tests, where nothing is laid out.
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
    // The margin applies only if the root is the element that scrolls.
    { root: findScrollParent(element), rootMargin: `${margin}px 0px` },
  );
  observer.observe(element);
  return () => observer.disconnect();
}

type Tell = (entry?: IntersectionObserverEntry) => void;

/**
 * Makes a function that tells when an element comes into view or leaves it; it returns how to stop. One observer serves all
 * elements: a list has hundreds. Where nothing is laid out, as in tests, each is told at once, without an entry.
 */
export function shareObserver(options?: IntersectionObserverInit) {
  const listeners = new WeakMap<Element, Tell>();
  let observer: IntersectionObserver | undefined;
  return (element: Element, tell: Tell) => {
    if (typeof IntersectionObserver === 'undefined') return tell();
    const shared = (observer ??= new IntersectionObserver((entries) => {
      for (const entry of entries) listeners.get(entry.target)?.(entry);
    }, options));
    listeners.set(element, tell);
    shared.observe(element);
    return () => shared.unobserve(element);
  };
}

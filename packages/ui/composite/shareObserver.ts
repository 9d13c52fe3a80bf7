type Callback = (entry?: IntersectionObserverEntry) => void;

/**
 * Creates a function that observes when an element enters or leaves the viewport, and returns how to stop. All elements share one
 * `IntersectionObserver`: a list has hundreds. Without that, as in tests, each callback runs at once, without an entry.
 */
export function shareObserver(options?: IntersectionObserverInit) {
  const listeners = new WeakMap<Element, Callback>();
  let observer: IntersectionObserver | undefined;
  return (element: Element, callback: Callback) => {
    if (typeof IntersectionObserver === 'undefined') return callback();
    const shared = (observer ??= new IntersectionObserver((entries) => {
      for (const entry of entries) listeners.get(entry.target)?.(entry);
    }, options));
    listeners.set(element, callback);
    shared.observe(element);
    return () => shared.unobserve(element);
  };
}

/** For work that would be felt in the middle of a tap; not every browser tells when it idles. */
export function whenIdle(act: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(act, { timeout: 5000 });
  else act();
}

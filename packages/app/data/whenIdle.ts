/** For work that would delay the answer to a tap. Safari can't tell when it idles: there it is done at once. */
export function whenIdle(act: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(act, { timeout: 5000 });
  else act();
}

/** `requestIdleCallback`, for work that would delay the response to a tap. Safari lacks it, and does the work at once. */
export function whenIdle(act: () => void) {
  if ('requestIdleCallback' in globalThis) requestIdleCallback(act, { timeout: 5000 });
  else act();
}

/** Each with its `missesNothing`. */
const listeners = new Map<() => void, boolean>();

/**
 * Runs `listener` when events come again after a lost connection. Nobody sends those of the time between. With `missesNothing`
 * it also runs after a single one was left out: an audience would ask for it by the thousands.
 */
export function onEventGap(listener: () => void, missesNothing = false) {
  listeners.set(listener, missesNothing);
  return () => void listeners.delete(listener);
}

export const tellGap = (isSingle = false) =>
  listeners.forEach((missesNothing, listener) => {
    if (missesNothing || !isSingle) listener();
  });

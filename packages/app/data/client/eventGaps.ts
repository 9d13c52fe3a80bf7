/** Each listener with its `missesNothing`. */
const listeners = new Map<() => void, boolean>();

/**
 * Runs `listener` when events come again after a lost connection: nobody sends the events of the time between again. With
 * `missesNothing` it also runs after a single event was dropped. Fans of a live stream go without: thousands would ask the server
 * at once.
 */
export function onEventGap(listener: () => void, missesNothing = false) {
  listeners.set(listener, missesNothing);
  return () => void listeners.delete(listener);
}

export const tellGap = (isSingle = false) =>
  listeners.forEach((missesNothing, listener) => {
    if (missesNothing || !isSingle) listener();
  });

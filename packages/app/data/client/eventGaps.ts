const listeners = new Set<() => void>();

/** Runs `listener` when events come again after a lost connection. Nobody sends those of the time between. */
export function onEventGap(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const tellGap = () => listeners.forEach((listener) => listener());

let present: string | null = null;
const listeners = new Set<(language: string) => void>();

/** Call it when the language has changed: the texts that the cache computed are written anew. */
export function setCacheLanguage(language: string) {
  present = language;
  listeners.forEach((listener) => listener(language));
}

/** Also tells the language that was set before anybody listened. */
export function followCacheLanguage(listener: (language: string) => void, end?: AbortSignal) {
  listeners.add(listener);
  end?.addEventListener('abort', () => listeners.delete(listener));
  if (present) listener(present);
}

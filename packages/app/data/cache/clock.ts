import type { FieldFunctionOptions, InMemoryCache } from '@apollo/client';

/**
 * Texts such as "3 minutes ago" change although no data does, while the cache remembers what it computed. So the computed fields
 * read a root field, the clock. It never has a value, yet evicting it renews them all.
 */
const clock = { id: 'ROOT_QUERY', fieldName: 'clock' };

const minute = 60_000;

/** For a field that depends on the time or on the language. */
export const dependOnClock = ({ readField }: Pick<FieldFunctionOptions, 'readField'>) =>
  void readField(clock.fieldName, { __ref: clock.id });

/** The clock strikes each full minute, and when the language changes. Without an `end`, it keeps all the data in memory. */
export function startClock(cache: InMemoryCache, end?: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  function strike() {
    clearTimeout(timer);
    // What ends at the full minute has ended right after it.
    timer = setTimeout(strike, minute + 1 - (Date.now() % minute));
    cache.evict(clock);
  }
  strike();
  window.addEventListener('languagechange', strike, { signal: end });
  end?.addEventListener('abort', () => clearTimeout(timer));
}

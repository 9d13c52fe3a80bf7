import type { FieldFunctionOptions, InMemoryCache } from '@apollo/client';

const root = 'ROOT_QUERY';

/**
 * Cache fields that computed texts such as "3 minutes ago" depend on. Apollo caches what it computes, and time alone changes no
 * data. These fields never have a value, yet evicting one recomputes every field that has read it.
 */
const minuteTick = { id: root, fieldName: 'minuteTick' };
const hourTick = { id: root, fieldName: 'hourTick' };

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** Has the calling field recomputed each minute (each hour if `moment` is over a day away), and when the language changes. */
export function dependOnClock({ readField }: Pick<FieldFunctionOptions, 'readField'>, moment: number) {
  const { fieldName } = Math.abs(moment - Date.now()) < day ? minuteTick : hourTick;
  readField(fieldName, { __ref: root });
}

/**
 * Evicts one field each full minute, the other each hour, and both when the language changes. `end` stops the timer, which would
 * keep all the data in memory.
 */
export function startClock(cache: InMemoryCache, end?: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  let lastHour: number | undefined;
  function tick(languageChange?: Event) {
    clearTimeout(timer);
    // What ends at the full minute has ended right after it.
    timer = setTimeout(tick, minute + 1 - (Date.now() % minute));
    // By the time of day, since a timer of an hour would stop while the phone sleeps.
    const thisHour = Math.floor(Date.now() / hour);
    if (languageChange || thisHour !== lastHour) cache.evict({ ...hourTick, broadcast: false });
    lastHour = thisHour;
    // Only the second eviction notifies the screens, so they render once for both.
    cache.evict(minuteTick);
  }
  tick();
  window.addEventListener('languagechange', tick, { signal: end });
  end?.addEventListener('abort', () => clearTimeout(timer));
}

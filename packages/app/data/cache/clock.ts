import type { FieldFunctionOptions, InMemoryCache } from '@apollo/client';

const root = 'ROOT_QUERY';

/**
 * Texts such as "3 minutes ago" change although no data does, while the cache remembers what it computed. So the computed fields
 * read a root field, one of the clock's two hands. It never has a value, yet evicting it renews all that have read it.
 */
const minuteTick = { id: root, fieldName: 'minuteTick' };
const hourTick = { id: root, fieldName: 'hourTick' };

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** For a field that depends on the language, and on how far away a moment is: beyond a day, minutes don't matter. */
export function dependOnClock({ readField }: Pick<FieldFunctionOptions, 'readField'>, moment: number) {
  const { fieldName } = Math.abs(moment - Date.now()) < day ? minuteTick : hourTick;
  readField(fieldName, { __ref: root });
}

/**
 * One hand strikes each full minute, the other each hour, and both when the language changes. Without an `end`, the clock keeps all
 * the data in memory.
 */
export function startClock(cache: InMemoryCache, end?: AbortSignal) {
  let timer: ReturnType<typeof setTimeout>;
  let lastHour: number | undefined;
  function tick(languageChange?: Event) {
    clearTimeout(timer);
    // What ends at the full minute has ended right after it.
    timer = setTimeout(tick, minute + 1 - (Date.now() % minute));
    // By the time of day, since a timer of an hour would stand still while the phone sleeps.
    const thisHour = Math.floor(Date.now() / hour);
    if (languageChange || thisHour !== lastHour) cache.evict({ ...hourTick, broadcast: false });
    lastHour = thisHour;
    // Screens hear of both at once.
    cache.evict(minuteTick);
  }
  tick();
  window.addEventListener('languagechange', tick, { signal: end });
  end?.addEventListener('abort', () => clearTimeout(timer));
}

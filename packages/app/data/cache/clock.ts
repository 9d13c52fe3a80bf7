import type { FieldFunctionOptions, InMemoryCache } from '@apollo/client';
import dayjs from 'dayjs';
import { whenIdle } from '../whenIdle';

/**
 * Texts such as "3 minutes ago" change although no data does, while the cache remembers what it computed. So the computed fields
 * read a root field, the clock. It never has a value, yet evicting it renews them all.
 */
const clock = { id: 'ROOT_QUERY', fieldName: 'clock' };

const longestTimer = 2 ** 31 - 1;
/** In milliseconds. By then the page before has mostly gone. */
const afterOpening = 1000;

/** Minute, time zone and language: "Wed May 01 2024 12:30 GMT+0900 (Japan Standard Time) ja". */
const readClock = () => `${String(new Date()).replace(/:\d\d /, ' ')} ${dayjs.locale()}`;

export function createClock(cache: InMemoryCache) {
  let last = '';
  let deadline = Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let telling: ReturnType<typeof setTimeout> | undefined;

  function renew() {
    deadline = Infinity;
    cache.evict(clock);
  }

  /** Without any change of its own a batch only renews what shows older data. */
  const tell = () => cache.batch({ update: () => undefined });

  /** The next moment at which a shown field changes by itself. */
  function wakeAt(time: number) {
    if (time >= deadline) return;
    deadline = time;
    clearTimeout(timer);
    timer = setTimeout(renew, Math.min(time - Date.now() + 1, longestTimer));
  }

  /** For a field that shows a time. */
  const dependOnClock = ({ readField }: Pick<FieldFunctionOptions, 'readField'>) =>
    void readField(clock.fieldName, { __ref: clock.id });

  return {
    /** Call it when the cache is no longer used: else the timer would keep all its data in memory. */
    stop() {
      clearTimeout(timer);
      clearTimeout(telling);
      deadline = -Infinity;
    },
    /**
     * Call it where old times may come into sight, say with each screen that opens. The page before hears of it later, if it is
     * still there: to renew all the times of a long list that is about to go would keep the new screen waiting.
     */
    move() {
      const now = readClock();
      if (now === last) return;
      last = now;
      cache.evict({ ...clock, broadcast: false });
      clearTimeout(telling);
      telling = setTimeout(whenIdle, afterOpening, tell);
    },
    dependOnClock,
    /** Whether a time has come; the field that asks is computed again when it does. */
    hasPassed(time: number, options: Pick<FieldFunctionOptions, 'readField'>) {
      dependOnClock(options);
      const passed = time < Date.now();
      if (!passed) wakeAt(time);
      return passed;
    },
  };
}

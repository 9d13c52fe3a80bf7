import type { FieldFunctionOptions, InMemoryCache } from '@apollo/client';
import { whenIdle } from '../whenIdle';
import { ClockAndLanguageDocument } from './ClockAndLanguageDocument.generated';

/**
 * Texts such as "3 minutes ago" change although no data does, while the cache remembers what it computed. So time and language
 * stand in the cache as root fields, which the computed fields read: writing one renews them all.
 */
const root = { __ref: 'ROOT_QUERY' };

const minute = 60_000;
const longestTimer = 2 ** 31 - 1;
/** In milliseconds. By then the page before has mostly gone. */
const afterOpening = 1000;

export function createClockAndLanguage(cache: InMemoryCache) {
  let clock = 0;
  let deadline = Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let telling: ReturnType<typeof setTimeout> | undefined;

  function store(broadcast: boolean) {
    clock = Date.now();
    cache.writeQuery({ query: ClockAndLanguageDocument, data: { clock, language }, broadcast });
  }

  function write() {
    deadline = Infinity;
    clearTimeout(timer);
    store(true);
  }

  /** Without any change of its own a batch only renews what shows older data. */
  const tell = () => cache.batch({ update: () => undefined });

  let language: string | null = null;

  /** The next moment at which a shown field changes by itself. */
  function wakeAt(time: number) {
    if (time >= deadline) return;
    deadline = time;
    clearTimeout(timer);
    timer = setTimeout(write, Math.min(time - Date.now() + 1, longestTimer));
  }

  return {
    /** Call it when the cache is no longer used: else the timer would keep all its data in memory. */
    stop() {
      clearTimeout(timer);
      clearTimeout(telling);
      deadline = -Infinity;
    },
    /**
     * With each screen that opens, "a few seconds ago" may have become old. The page before hears of it later, if it is still
     * there: to renew all the times of a long list that is about to go would keep the new screen waiting.
     */
    moveClock() {
      if (Date.now() - clock < minute) return;
      store(false);
      clearTimeout(telling);
      telling = setTimeout(whenIdle, afterOpening, tell);
    },
    setLanguage(next: string) {
      if (next === language) return;
      language = next;
      write();
    },
    /** For a field whose text depends on the language, or says how long ago something was. */
    dependOnWords({ readField }: Pick<FieldFunctionOptions, 'readField'>) {
      readField('clock', root);
      readField('language', root);
    },
    /** Whether a time has come; the field that asks is computed again when it does. */
    hasPassed(time: number, { readField }: Pick<FieldFunctionOptions, 'readField'>) {
      readField('clock', root);
      const passed = time < Date.now();
      if (!passed) wakeAt(time);
      return passed;
    },
  };
}

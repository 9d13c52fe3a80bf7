import type { NormalizedCacheObject, StoreObject } from '@apollo/client';
import { getCacheAccount, onAccountChange } from '../client/account';
import { cacheVersion } from '../types/cacheVersion.generated';
import { whenIdle } from '../whenIdle';
import type { PersistentStorageAdapter } from './PersistentStorageAdapter';
import type { ServerCache } from './ServerCache';

const key = 'graphqlCache.1';

const shortestPause = 1000;
/** The largest part of the time that may go into saving: with a large cache, a growing list would stutter. */
const share = 1 / 100;
const longestRestore = 300;
const largestText = 2_000_000;

interface Kept {
  /** Stands for the schema and the cache's rules. Data of another version is never read. */
  version: string;
  account: string | null;
  data: NormalizedCacheObject;
}

/** What members tell the artist alone. */
const personal = new Set(['email', 'fullName', 'gender', 'birthday', 'phoneNumber', 'address']);

/**
 * Whoever gets hold of the device can read the text. So it holds no live channel's token, which lets anybody in, and of
 * other people nothing but what everybody may know. The owner's record is whole: each start shows it at once.
 */
const withoutSecrets = (owner: string | null) =>
  function keep(this: StoreObject, name: string, value: unknown) {
    const isSecret = name === 'token' || (personal.has(name) && this.__typename === 'User' && this.id !== owner);
    return isSecret ? undefined : value;
  };

function parse(text: string | null | undefined): Kept | undefined {
  try {
    const kept = JSON.parse(text ?? '') as Kept | null;
    return kept?.data && kept.version === cacheVersion ? kept : undefined;
  } catch {
    return undefined;
  }
}

/** Each record that no answer has changed is the same object as before. */
const isSame = (data: NormalizedCacheObject, before: NormalizedCacheObject) =>
  Object.keys(data).length === Object.keys(before).length &&
  Object.entries(data).every(([id, record]) => id === '__META' || record === before[id]);

// Without storage the application works, only without this data at the next start.
const ignore = () => undefined;

/** Caches write one after the other, so that the present account's data is stored last. */
let writing: Promise<unknown> = Promise.resolve();
const write = (act: () => Promise<unknown>) => {
  writing = writing.then(act).catch(ignore);
  return writing;
};

/** What an account saw last is there again when the application starts. */
export function persistCache(cache: ServerCache, storage: PersistentStorageAdapter, end?: AbortSignal) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pause = shortestPause;
  let last: NormalizedCacheObject | undefined;
  /** Whether the device holds a text, and of this very account. */
  let isKept = false;

  function save() {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    if (end?.aborted) return;
    const start = performance.now();
    const data = cache.extract();
    // A screen that asks every few seconds mostly hears what is known already.
    if (last && isSame(data, last)) return;
    last = data;
    const account = getCacheAccount() ?? null;
    const text = JSON.stringify({ version: cacheVersion, account, data } satisfies Kept, withoutSecrets(account));
    const isSmall = text.length <= largestText;
    // An emptied cache leaves no older text behind. Once it has grown too large, what this account saw before stays: the next
    // start would else show nothing.
    const keeps = Object.keys(data).length > 0 && (isSmall || isKept);
    isKept = keeps;
    void write(async () => {
      if (!keeps) await storage.removeItem(key);
      else if (isSmall) await storage.setItem(key, text);
    }).then(() => {
      pause = Math.max(shortestPause, (performance.now() - start) / share);
    });
  }

  cache.onChange(() => {
    if (getCacheAccount() !== undefined) timer ??= setTimeout(whenIdle, pause, save);
  });
  const saveWhenHidden = () => document.visibilityState === 'hidden' && save();
  document.addEventListener('visibilitychange', saveWhenHidden, { signal: end });

  if (getCacheAccount() === undefined) restore(cache, storage, () => (isKept = true));
  else void write(() => storage.removeItem(key));
}

/** The first account to be known finds again what it saw last. */
function restore(cache: ServerCache, storage: PersistentStorageAdapter, onRestored: () => void) {
  const reading = storage.getItem(key).catch(ignore);
  void write(() => reading);
  const unsubscribe = onAccountChange(async (account) => {
    unsubscribe();
    // Later than this the first screens have asked the server, and the text would overwrite fresh answers.
    const text = await Promise.race([reading, new Promise<undefined>((resolve) => setTimeout(resolve, longestRestore))]);
    const kept = parse(text);
    if (kept?.account !== account || getCacheAccount() !== account) return;
    cache.restore(kept.data);
    onRestored();
  });
}

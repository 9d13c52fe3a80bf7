import type { NormalizedCacheObject, StoreObject } from '@apollo/client';
import { getCacheAccount, onAccountChange } from '../client/account';
import { cacheVersion } from '../types/cacheVersion.generated';
import { whenIdle } from '../whenIdle';
import type { PersistentStorageAdapter } from './PersistentStorageAdapter';
import type { ServerCache } from './ServerCache';

const key = 'graphqlCache.1';

const shortestPause = 1000;
/** The largest part of the time that may be spent on saving. With a large cache, scrolling would stutter otherwise. */
const share = 1 / 100;
const longestRestore = 300;
const largestText = 2_000_000;

interface Kept {
  /** A hash of the schema and the cache rules. Data of another version is never read. */
  version: string;
  account: string | null;
  data: NormalizedCacheObject;
}

/** Private data, which members share only with the artist. */
const personal = new Set(['email', 'fullName', 'gender', 'birthday', 'phoneNumber', 'address']);

/**
 * A JSON replacer that leaves out secrets, since anybody with the device can read the stored text: the tokens of live streams,
 * and private data of other people. The owner's record is complete, because each start shows it at once.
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

/** Compares records by identity: Apollo keeps the object of a record that hasn't changed. */
const isSame = (data: NormalizedCacheObject, before: NormalizedCacheObject) =>
  Object.keys(data).length === Object.keys(before).length &&
  Object.entries(data).every(([id, record]) => id === '__META' || record === before[id]);

// Without storage the application still works, but has no data at the next start.
const ignore = () => undefined;

/** Queues the writes of all caches, so that the current account's data is stored last. */
let writing: Promise<unknown> = Promise.resolve();
const write = (act: () => Promise<unknown>) => {
  writing = writing.then(act).catch(ignore);
  return writing;
};

/** Stores the cache on the device after changes and restores it at the next start, so that the first screen has data at once. */
export function persistCache(cache: ServerCache, storage: PersistentStorageAdapter, end?: AbortSignal) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pause = shortestPause;
  let last: NormalizedCacheObject | undefined;
  /** Whether the device has data of this account. */
  let isKept = false;

  function save() {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    if (end?.aborted) return;
    const start = performance.now();
    const data = cache.extract();
    // Polling mostly brings what is known already.
    if (last && isSame(data, last)) return;
    last = data;
    const account = getCacheAccount() ?? null;
    const text = JSON.stringify({ version: cacheVersion, account, data } satisfies Kept, withoutSecrets(account));
    const isSmall = text.length <= largestText;
    // An empty cache removes the stored data. A cache that is too large to store keeps the older data of this account: otherwise
    // the next start would show nothing.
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

/** Restores the stored data as soon as it is known who is signed in, if it is that account's. */
function restore(cache: ServerCache, storage: PersistentStorageAdapter, onRestored: () => void) {
  const reading = storage.getItem(key).catch(ignore);
  void write(() => reading);
  const unsubscribe = onAccountChange(async (account) => {
    unsubscribe();
    // Any later, the stored data could overwrite fresh answers.
    const text = await Promise.race([reading, new Promise<undefined>((resolve) => setTimeout(resolve, longestRestore))]);
    const kept = parse(text);
    if (kept?.account !== account || getCacheAccount() !== account) return;
    cache.restore(kept.data);
    onRestored();
  });
}

import type { NormalizedCacheObject, StoreObject } from '@apollo/client';
import { getCacheAccount, onAccountChange } from '../client/account';
import { cacheVersion } from '../types/cacheVersion.generated';
import { whenIdle } from '../whenIdle';
import type { PersistentStorageAdapter } from './PersistentStorageAdapter';
import type { ServerCache } from './ServerCache';

const key = 'graphqlCache.1';

const minPause = 1000;
/** The largest part of the time that may be spent on saving. With a large cache, scrolling would stutter otherwise. */
const maxTimeShare = 1 / 100;
const restoreTimeout = 300;
/** In characters. Each start has to read and restore them. */
const maxTextLength = 1_000_000;

interface StoredCache {
  /** A hash of the schema and the cache rules. Data of another version is never read. */
  version: string;
  account: string | null;
  data: NormalizedCacheObject;
}

/** Private data, which members share only with the artist. */
const privateFields = new Set(['email', 'fullName', 'gender', 'birthday', 'phoneNumber', 'address']);

/**
 * A JSON replacer that leaves out secrets, since anybody with the device can read the stored text: the tokens of live streams,
 * and private data of other people. The owner's record is complete, because each start shows it at once.
 */
const withoutSecrets = (owner: string | null) =>
  function keep(this: StoreObject, name: string, value: unknown) {
    const isSecret = name === 'token' || (privateFields.has(name) && this.__typename === 'User' && this.id !== owner);
    return isSecret ? undefined : value;
  };

function parse(text: string | null | undefined): StoredCache | undefined {
  try {
    const stored = JSON.parse(text ?? '') as StoredCache | null;
    return stored?.data && stored.version === cacheVersion ? stored : undefined;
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
  let pause = minPause;
  let last: NormalizedCacheObject | undefined;
  /** Whether the device has data of this account. */
  let isKept = false;
  /** How much of it this start has found. */
  let restoredLength = 0;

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
    const text = JSON.stringify({ version: cacheVersion, account, data } satisfies StoredCache, withoutSecrets(account));
    const isSmall = text.length <= maxTextLength;
    // An empty cache removes the stored data. A cache that is too large to store keeps the older data of this account: otherwise
    // the next start would show nothing. Unless it has grown over many visits, as each start adds to the stored data: then every
    // visit would outgrow the limit, and begin with the same old data.
    const keepsOlder = isKept && restoredLength <= maxTextLength / 2;
    const keeps = Object.keys(data).length > 0 && (isSmall || keepsOlder);
    isKept = keeps;
    void write(async () => {
      if (!keeps) await storage.removeItem(key);
      else if (isSmall) await storage.setItem(key, text);
    }).then(() => {
      pause = Math.max(minPause, (performance.now() - start) / maxTimeShare);
    });
  }

  cache.onChange(() => {
    if (getCacheAccount() !== undefined) timer ??= setTimeout(whenIdle, pause, save);
  });
  const saveWhenHidden = () => document.visibilityState === 'hidden' && save();
  document.addEventListener('visibilitychange', saveWhenHidden, { signal: end });

  if (getCacheAccount() !== undefined) void write(() => storage.removeItem(key));
  else
    restore(cache, storage, (length) => {
      isKept = true;
      restoredLength = length;
    });
}

/** Restores the stored data as soon as it is known who is signed in, if it is that account's. */
function restore(cache: ServerCache, storage: PersistentStorageAdapter, onRestored: (length: number) => void) {
  const reading = storage.getItem(key).catch(ignore);
  void write(() => reading);
  const unsubscribe = onAccountChange(async (account) => {
    unsubscribe();
    // Any later, the stored data could overwrite fresh answers.
    const text = await Promise.race([reading, new Promise<undefined>((resolve) => setTimeout(resolve, restoreTimeout))]);
    const stored = parse(text);
    if (!text || stored?.account !== account || getCacheAccount() !== account) return;
    cache.restore(stored.data);
    onRestored(text.length);
  });
}

import type { NormalizedCacheObject, StoreObject } from '@apollo/client';
import { getCacheAccount, onAccountChange } from '../client/account';
import { cacheVersion } from '../types/cacheVersion.generated';
import { whenIdle } from '../whenIdle';
import type { AccountCache } from './AccountCache';
import type { PersistentStorageAdapter } from './PersistentStorageAdapter';

const key = 'graphqlCache.1';

const shortestPause = 1000;
/** Of all the time, no more than this part goes into saving: a large cache would make a list stumble while it grows. */
const share = 1 / 100;
const longestRestore = 300;
const largestText = 2_000_000;

interface Kept {
  /** Of the schema and the cache's rules: a text in another form is never read. */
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

/** What an account saw last is there again when the application starts. */
export function keepCache(cache: AccountCache, storage: PersistentStorageAdapter) {
  // A device that refuses to store disturbs nobody.
  const ignore = () => undefined;
  const reading = storage.getItem(key).catch(ignore);

  let timer: ReturnType<typeof setTimeout> | undefined;
  let pause = shortestPause;
  let writing: Promise<unknown> = reading;

  function save() {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    const start = performance.now();
    const data = cache.extract();
    const account = getCacheAccount() ?? null;
    const text = JSON.stringify({ version: cacheVersion, account, data } satisfies Kept, withoutSecrets(account));
    // A cache that was emptied, or has grown too large, leaves no older one behind.
    const isWorthKeeping = Object.keys(data).length > 0 && text.length <= largestText;
    writing = writing
      .then(() => (isWorthKeeping ? storage.setItem(key, text) : storage.removeItem(key)))
      .catch(ignore)
      .then(() => {
        pause = Math.max(shortestPause, (performance.now() - start) / share);
      });
  }

  cache.onChange(() => {
    if (getCacheAccount() !== undefined) timer ??= setTimeout(whenIdle, pause, save);
  });
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') save();
  });

  onAccountChange(async (account, previous) => {
    clearTimeout(timer);
    timer = undefined;
    if (previous !== undefined) {
      writing = writing.then(() => storage.removeItem(key)).catch(ignore);
      return;
    }
    // Later than this the first screens have asked the server, and the text would overwrite fresh answers.
    const text = await Promise.race([reading, new Promise<undefined>((resolve) => setTimeout(resolve, longestRestore))]);
    const kept = parse(text);
    if (kept?.account === account && getCacheAccount() === account) cache.restore(kept.data);
  });
}

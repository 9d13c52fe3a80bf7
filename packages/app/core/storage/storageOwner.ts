import { clearStorage, getLang, read, setLang, write } from './deviceStorage';

/** Stores whose data this is: the id of the account, or nothing for a guest. */
const key = 'owner';

/** Removes the session of the wallet's library, which has several keys. With it anybody could use the wallet for a day. */
async function removeWalletKeys() {
  for (const name of Object.keys(localStorage)) if (name.startsWith('auth_store')) localStorage.removeItem(name);
}

/**
 * Clears what the previous account has stored on the device. Call it at each sign-in and sign-out.
 * A tab that slept hears of a sign-out late, when the next account may already have stored something: that stays. So does the
 * language, or not everybody could read the login page that follows.
 */
export async function changeStorageOwner(next: string | undefined, ended: string | undefined) {
  const { value: owner } = await read(key);
  const mustClear = owner !== null && owner !== next && (owner === ended || next !== undefined);
  const locale = mustClear ? await getLang().catch(() => null) : null;
  try {
    if (mustClear) await Promise.all([clearStorage(), removeWalletKeys()]);
  } finally {
    if (locale) await setLang(locale);
    if (next) await write(key, next);
  }
}

import { clearStorage, getLang, read, setLang, write } from './deviceStorage';

/** Stands beside the data and names its account; a guest's has no name. */
const key = 'owner';

/** With what the wallet's library keeps here, anybody can use the wallet for a day. The name may go on after this. */
async function removeWalletKeys() {
  for (const name of Object.keys(localStorage)) if (name.startsWith('openlogin_store')) localStorage.removeItem(name);
}

/**
 * To be called whenever an account begins or ends on this device: what the one before has stored goes. A tab that slept hears
 * of the end late, when the next account may have stored something: that stays. So does the language, or not everybody could
 * read the login page that follows.
 */
export async function changeStorageOwner(next: string | undefined, ended: string | undefined) {
  const { value: owner } = await read(key);
  const isOver = owner !== null && owner !== next && (owner === ended || next !== undefined);
  const locale = isOver ? await getLang().catch(() => null) : null;
  try {
    if (isOver) await Promise.all([clearStorage(), removeWalletKeys()]);
  } finally {
    if (locale) await setLang(locale);
    if (next) await write(key, next);
  }
}

import { getPlatform } from '../device/platform';

/** In a browser, secrets stay in memory: there is no safe place that outlives the page. */
const memory = new Map<string, string>();

/**
 * Loads the plug-in for the phone's keychain or keystore on first use. Returns its module, not the plug-in itself: that has every
 * method that is called, also `then`, so a promise of it would never resolve.
 */
const loadKeychain = () => import('@aparajita/capacitor-secure-storage');

export async function setSecret(key: string, value: string) {
  if (getPlatform() === 'web') memory.set(key, value);
  else await (await loadKeychain()).SecureStorage.setItem(key, value);
}

export async function getSecret(key: string): Promise<string | null> {
  return getPlatform() === 'web' ? (memory.get(key) ?? null) : (await loadKeychain()).SecureStorage.getItem(key);
}

export async function removeSecret(key: string) {
  if (getPlatform() === 'web') memory.delete(key);
  else await (await loadKeychain()).SecureStorage.removeItem(key);
}

import { getPlatform } from '../device/platform';

/** In a browser there is no safe place that outlives the page. */
const held = new Map<string, string>();

/**
 * The keychain or keystore of the phone; its code is loaded when a secret is there to be kept. Take the plug-in from it after the
 * wait: it has every method that is asked for, also `then`, so a promise of the plug-in itself would never be fulfilled.
 */
const loadKeychain = () => import('@aparajita/capacitor-secure-storage');

export async function setSecret(key: string, value: string) {
  if (getPlatform() === 'web') held.set(key, value);
  else await (await loadKeychain()).SecureStorage.setItem(key, value);
}

export async function getSecret(key: string): Promise<string | null> {
  return getPlatform() === 'web' ? (held.get(key) ?? null) : (await loadKeychain()).SecureStorage.getItem(key);
}

export async function removeSecret(key: string) {
  if (getPlatform() === 'web') held.delete(key);
  else await (await loadKeychain()).SecureStorage.removeItem(key);
}

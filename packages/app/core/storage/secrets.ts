import { getPlatform } from '../device/platform';

/** In a browser there is no safe place that outlives the page. */
const held = new Map<string, string>();

/** The keychain or keystore of the phone; its code is loaded when a secret is there to be kept. */
async function secureStore() {
  const { SecureStorage } = await import('@aparajita/capacitor-secure-storage');
  return SecureStorage;
}

export async function setSecret(key: string, value: string) {
  if (getPlatform() === 'web') held.set(key, value);
  else await (await secureStore()).setItem(key, value);
}

export async function getSecret(key: string): Promise<string | null> {
  return getPlatform() === 'web' ? (held.get(key) ?? null) : (await secureStore()).getItem(key);
}

export async function removeSecret(key: string) {
  if (getPlatform() === 'web') held.delete(key);
  else await (await secureStore()).removeItem(key);
}

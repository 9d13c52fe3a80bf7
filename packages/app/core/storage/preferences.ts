import { registerPlugin } from '@capacitor/core';
import type { PreferencesPlugin } from '@capacitor/preferences';
import { getPlatform } from '../device/platform';

type KeyValueStore = Pick<PreferencesPlugin, 'get' | 'set' | 'remove' | 'clear'>;

/** Begins the keys in a browser's `localStorage`. `clear` removes all of them. */
export const browserPrefix = 'app.';

/** Replaces the plug-in's own browser part, which would be one more file to wait for at every start. */
const browserStore: KeyValueStore = {
  get: async ({ key }) => ({ value: localStorage.getItem(browserPrefix + key) }),
  set: async ({ key, value }) => localStorage.setItem(browserPrefix + key, value),
  remove: async ({ key }) => localStorage.removeItem(browserPrefix + key),
  clear: async () =>
    Object.keys(localStorage)
      .filter((key) => key.startsWith(browserPrefix))
      .forEach((key) => localStorage.removeItem(key)),
};

/** The device's key-value store for strings: a plug-in on phones, `localStorage` in browsers. */
export const preferences: KeyValueStore =
  getPlatform() === 'web' ? browserStore : registerPlugin<PreferencesPlugin>('Preferences');

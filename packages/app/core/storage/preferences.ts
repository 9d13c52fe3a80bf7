import { registerPlugin } from '@capacitor/core';
import type { PreferencesPlugin } from '@capacitor/preferences';
import { getPlatform } from '../device/platform';

type KeyValueStore = Pick<PreferencesPlugin, 'get' | 'set' | 'remove' | 'clear'>;

const prefix = 'app.';

/** Replaces the plug-in's own browser part, which would be one more file to wait for at every start. */
const browserStore: KeyValueStore = {
  get: async ({ key }) => ({ value: localStorage.getItem(prefix + key) }),
  set: async ({ key, value }) => localStorage.setItem(prefix + key, value),
  remove: async ({ key }) => localStorage.removeItem(prefix + key),
  clear: async () =>
    Object.keys(localStorage)
      .filter((key) => key.startsWith(prefix))
      .forEach((key) => localStorage.removeItem(key)),
};

/** The device's key-value store for strings: a plug-in on phones, `localStorage` in browsers. */
export const preferences: KeyValueStore =
  getPlatform() === 'web' ? browserStore : registerPlugin<PreferencesPlugin>('Preferences');

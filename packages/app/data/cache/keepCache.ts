import type { InMemoryCache } from '@apollo/client';

/** Text values under text keys, as the device's preferences offer them. */
export interface PreferencesStore {
  get: (options: { key: string }) => Promise<{ value: string | null }>;
  set: (options: { key: string; value: string }) => Promise<void>;
  remove: (options: { key: string }) => Promise<void>;
}

export function keepCache(_cache: InMemoryCache, _preferences: PreferencesStore) {}

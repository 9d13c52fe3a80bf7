/** The device's preferences: text values under text keys. */
export interface PreferencesStore {
  get: (options: { key: string }) => Promise<{ value: string | null }>;
  set: (options: { key: string; value: string }) => Promise<void>;
  remove: (options: { key: string }) => Promise<void>;
}

/** Preferences in the form of a text storage. */
export class PersistentStorageAdapter {
  constructor(private readonly storage: PreferencesStore) {}

  async getItem(key: string) {
    const { value } = await this.storage.get({ key });
    return value;
  }

  async setItem(key: string, value: string | null | undefined) {
    await this.storage.set({ key, value: value ?? '' });
  }

  async removeItem(key: string) {
    await this.storage.remove({ key });
  }
}

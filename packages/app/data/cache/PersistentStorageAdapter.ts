/** The device's key-value store for strings. */
export interface PreferencesStore {
  get: (options: { key: string }) => Promise<{ value: string | null }>;
  set: (options: { key: string; value: string }) => Promise<void>;
  remove: (options: { key: string }) => Promise<void>;
}

/** Wraps the device's key-value store in an asynchronous version of the `localStorage` methods. */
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

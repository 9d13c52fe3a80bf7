import Analytics from 'analytics';
import { appPackageRecord } from '../config/packageRecords';
import { firebaseAnalyticsPlugin } from './firebaseAnalyticsPlugin';

/** The library would write the user down in the browser, where it outlives a sign-out; each start tells it anew anyway. */
function memoryStorage() {
  const kept = new Map<string, unknown>();
  return {
    getItem: (key: string) => kept.get(key),
    setItem: (key: string, value: unknown) => void kept.set(key, value),
    removeItem: (key: string) => void kept.delete(key),
  };
}

/** The event library with its one plug-in; both come after the first screen. */
export function startAnalyticsLibrary() {
  const { name: app, version } = appPackageRecord;
  // The library's types don't know the setting.
  const storage = { storage: memoryStorage() };
  return Analytics({ app, version, plugins: [firebaseAnalyticsPlugin()], debug: true, ...storage });
}

export type AnalyticsLibrary = Pick<ReturnType<typeof startAnalyticsLibrary>, 'track' | 'identify' | 'page' | 'user'>;

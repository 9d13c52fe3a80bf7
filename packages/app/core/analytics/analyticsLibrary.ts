import Analytics from 'analytics';
import { appPackageRecord } from '../config/packageRecords';
import { firebaseAnalyticsPlugin } from './firebaseAnalyticsPlugin';

/**
 * By itself the library stores the user in the browser, where it would outlive a sign-out. Each start identifies the user anew,
 * so memory is enough.
 */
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

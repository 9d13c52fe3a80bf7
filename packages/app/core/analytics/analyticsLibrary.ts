import Analytics from 'analytics';
import { appPackageRecord } from '../config/packageRecords';
import { firebaseAnalyticsPlugin } from './firebaseAnalyticsPlugin';

/**
 * In-memory storage: by default `analytics` stores the user in the browser, where it would outlive a sign-out. Nothing is lost,
 * since each start identifies the user again.
 */
function memoryStorage() {
  const values = new Map<string, unknown>();
  return {
    getItem: (key: string) => values.get(key),
    setItem: (key: string, value: unknown) => void values.set(key, value),
    removeItem: (key: string) => void values.delete(key),
  };
}

/** Starts the `analytics` library with its Firebase plug-in. Both load after the first screen. */
export function startAnalyticsLibrary() {
  const { name: app, version } = appPackageRecord;
  // The types of `analytics` lack this setting.
  const storage = { storage: memoryStorage() };
  return Analytics({ app, version, plugins: [firebaseAnalyticsPlugin()], debug: true, ...storage });
}

export type AnalyticsLibrary = Pick<ReturnType<typeof startAnalyticsLibrary>, 'track' | 'identify' | 'page' | 'user'>;

import { getApps } from 'firebase/app';
import type { Platform } from './platform';

/** Reads a text of the remote configuration, whose code only the phones load. */
async function readRemoteText(key: string) {
  const [app] = getApps();
  if (!app) throw new Error('FirebaseApp is not initialized');
  const { fetchAndActivate, getRemoteConfig, getValue } = await import('firebase/remote-config');
  const remoteConfig = getRemoteConfig(app);
  await fetchAndActivate(remoteConfig);
  return getValue(remoteConfig, key).asString();
}

/** The newest release of the web bundle. */
export const getReleaseVersion = () => readRemoteText('release_version');

/** The oldest release that may still be used. */
export const getLatestVersion = (applicationKey: string, platform: Platform) =>
  readRemoteText(`latest_version_${applicationKey}_${platform}`);

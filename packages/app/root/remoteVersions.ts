import { loadFirebase } from '~/core/auth/loadFirebase';
import type { Platform } from '~/core/device/platform';

/** Reads a text of the remote configuration, whose code only the phones load. */
async function readRemoteText(key: string) {
  const [{ getFirebaseApp }, { fetchAndActivate, getRemoteConfig, getValue }] = await Promise.all([
    loadFirebase(),
    import('firebase/remote-config'),
  ]);
  const remoteConfig = getRemoteConfig(getFirebaseApp());
  // An hour. By itself the SDK asks twice a day, and phones would stay locked that long after a mistake was set right.
  remoteConfig.settings.minimumFetchIntervalMillis = 3_600_000;
  await fetchAndActivate(remoteConfig);
  return getValue(remoteConfig, key).asString();
}

/** The newest release of the web bundle. */
export const getReleaseVersion = () => readRemoteText('release_version');

/** The oldest release that may still be used. */
export const getLatestVersion = (applicationKey: string, platform: Platform) =>
  readRemoteText(`latest_version_${applicationKey}_${platform}`);

import { loadFirebase } from '~/core/auth/loadFirebase';
import type { Platform } from '~/core/device/platform';

/** Reads a value of Firebase Remote Config, whose code only the phones load. */
async function readRemoteText(key: string) {
  const [{ getFirebaseApp }, { fetchAndActivate, getRemoteConfig, getValue }] = await Promise.all([
    loadFirebase(),
    import('firebase/remote-config'),
  ]);
  const remoteConfig = getRemoteConfig(getFirebaseApp());
  // An hour. By default the SDK fetches twice a day, and phones would stay locked that long after a mistake was corrected.
  remoteConfig.settings.minimumFetchIntervalMillis = 3_600_000;
  await fetchAndActivate(remoteConfig);
  return getValue(remoteConfig, key).asString();
}

/** The newest release of the web bundle. */
export const getReleaseVersion = () => readRemoteText('release_version');

/** The oldest release that may still be used. */
export const getLatestVersion = (applicationKey: string, platform: Platform) =>
  readRemoteText(`latest_version_${applicationKey}_${platform}`);

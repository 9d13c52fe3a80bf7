import { useEffect, useState } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { isNewerVersion } from '../device/isNewerVersion';
import { getPlatform } from '../device/platform';
import { getLatestVersion, getReleaseVersion } from '../device/remoteVersions';
import { useRouter } from './useRouter';

const reloadedFor = 'liveUpdate';

/** Takes a newer web bundle into use on phones. */
export function useLiveUpdate() {
  const { pathname } = useRouter().router;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page asks again
  useEffect(() => {
    if (getPlatform() === 'web') return;
    async function check() {
      const release = await getReleaseVersion();
      // The shell may not have fetched the new bundle yet; a second reload would bring the same old one.
      if (!isNewerVersion(release) || sessionStorage.getItem(reloadedFor) === release) return;
      sessionStorage.setItem(reloadedFor, release);
      window.location.reload();
    }
    check().catch(() => undefined); // the next page asks again
  }, [pathname]);
}

/** Whether the store has a release without which this one may no longer be used. */
export function useForceUpdate(): boolean {
  const { pathname } = useRouter().router;
  const [mustUpdate, setMustUpdate] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page asks again
  useEffect(() => {
    const platform = getPlatform();
    if (platform === 'web') return;
    getLatestVersion(EnvironmentConfig.applicationKey, platform)
      .then((version) => setMustUpdate(isNewerVersion(version)))
      .catch(() => undefined);
  }, [pathname]);
  return mustUpdate;
}

import { useEffect, useRef, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { isNewerVersion } from '~/core/device/isNewerVersion';
import { getPlatform } from '~/core/device/platform';
import { useRouter } from '~/core/router/useRouter';
import { getLatestVersion, getReleaseVersion } from './remoteVersions';

const reloadedFor = 'liveUpdate';

/** In milliseconds: how long a page may still be reloaded after it has opened. Later, the user may be writing or paying. */
const reloadPeriod = 1000;

/** On phones, reloads the application when there is a newer web bundle, but only while a page opens. */
export function useLiveUpdate() {
  const { pathname } = useRouter().router;
  const openedAt = useRef(0);
  const newest = useRef('');
  // biome-ignore lint/correctness/useExhaustiveDependencies: checked again on each page
  useEffect(() => {
    if (getPlatform() === 'web') return;
    function reloadIfNewer(release: string) {
      newest.current = release;
      // The shell may not have fetched the new bundle yet; a second reload would bring the same old one.
      if (!isNewerVersion(release) || sessionStorage.getItem(reloadedFor) === release) return;
      if (Date.now() - openedAt.current > reloadPeriod) return;
      sessionStorage.setItem(reloadedFor, release);
      window.location.reload();
    }
    openedAt.current = Date.now();
    reloadIfNewer(newest.current); // what came too late for the page before
    getReleaseVersion()
      .then(reloadIfNewer)
      .catch(() => undefined); // the next page tries again
  }, [pathname]);
}

/** Whether the store has a release without which this one may no longer be used. */
export function useForceUpdate(): boolean {
  const { pathname } = useRouter().router;
  const [mustUpdate, setMustUpdate] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: checked again on each page
  useEffect(() => {
    const platform = getPlatform();
    if (platform === 'web') return;
    getLatestVersion(EnvironmentConfig.applicationKey, platform)
      .then((version) => setMustUpdate(isNewerVersion(version)))
      .catch(() => undefined);
  }, [pathname]);
  return mustUpdate;
}

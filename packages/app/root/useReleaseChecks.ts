import { useEffect, useRef, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { isNewerVersion } from '~/core/device/isNewerVersion';
import { getPlatform } from '~/core/device/platform';
import { useRouter } from '~/core/router/useRouter';
import { getLatestVersion, getReleaseVersion } from './remoteVersions';

const reloadedFor = 'liveUpdate';

/** In milliseconds. Later, somebody may be writing or paying. */
const stillArriving = 1000;

/** Takes a newer web bundle into use on phones, as a page opens. */
export function useLiveUpdate() {
  const { pathname } = useRouter().router;
  const openedAt = useRef(0);
  const newest = useRef('');
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page asks again
  useEffect(() => {
    if (getPlatform() === 'web') return;
    function take(release: string) {
      newest.current = release;
      // The shell may not have fetched the new bundle yet; a second reload would bring the same old one.
      if (!isNewerVersion(release) || sessionStorage.getItem(reloadedFor) === release) return;
      if (Date.now() - openedAt.current > stillArriving) return;
      sessionStorage.setItem(reloadedFor, release);
      window.location.reload();
    }
    openedAt.current = Date.now();
    take(newest.current); // what came too late for the page before
    getReleaseVersion()
      .then(take)
      .catch(() => undefined); // the next page asks again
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

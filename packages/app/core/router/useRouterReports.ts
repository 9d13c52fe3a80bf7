import { useEffect, useRef } from 'react';
import { useAnalytics } from '../analytics/useAnalytics';
import type { AuthUser } from '../auth/types';
import { useUserChange } from '../auth/useUserChange';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useAppVersion } from '../device/useAppVersion';
import { setCrashReportTags } from '../start/crashReports';
import { useLocationChange } from './useRouter';

const { applicationKey, buildId } = EnvironmentConfig;

/** By then the page has set its title. */
const untilTitled = 200;

/** Tells analytics who looks at which page. */
export function usePageReports() {
  const { analytics } = useAnalytics();
  const latest = useRef(analytics);
  useEffect(() => {
    latest.current = analytics;
  });

  // Each change counts, however short it lasts.
  useLocationChange(() => {
    window.setTimeout(() => latest.current?.page(), untilTitled);
  });
  useUserChange(({ user }) => analytics?.identify(user, { application_key: applicationKey }));
}

/** Tells analytics of each sign-in, a restored one too, and crash reports of whom they are about. */
export function useSessionReports(user: AuthUser | null) {
  const { analytics } = useAnalytics();
  const appVersion = useAppVersion();

  useUserChange(({ user: signedIn }) => {
    if (!signedIn) return;
    const providerId = signedIn.providers?.[0]?.providerId;
    analytics?.track('login', { loginMethod: providerId === 'password' ? 'email' : providerId, applicationKey });
  });

  const userId = user?.uid;
  useEffect(() => {
    setCrashReportTags({
      ...(userId && { userId }),
      ...(appVersion && { appVersion }),
      ...(buildId && { liveupdate: buildId.slice(0, 6) }),
    });
  }, [userId, appVersion]);
}

import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import type { AuthUser } from '~/core/auth/types';
import { useUserChange } from '~/core/auth/useUserChange';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAppVersion } from '~/core/device/useAppVersion';
import { setCrashReportTags } from '~/core/reports/crashReports';
import { subscribeToLocation } from '~/core/router/location';

const { applicationKey, buildId } = EnvironmentConfig;

/** By then most pages have set their title, in milliseconds. */
const untilTitled = 200;

/** Tells analytics of each change of address. */
export function usePageReports() {
  const { analytics } = useAnalytics();
  const report = useEffectEvent(() => analytics?.page());
  useEffect(() => {
    const reportSoon = () => void setTimeout(() => report(), untilTitled);
    reportSoon();
    return subscribeToLocation(reportSoon);
  }, []);
}

/** Tells analytics whose events these are. */
export function useUserReports() {
  const { analytics } = useAnalytics();
  useUserChange(({ user }) => analytics?.identify(user, { application_key: applicationKey }));
}

/** Tells analytics of each sign-in, a restored one too, and crash reports of whom they are about. */
export function useSessionReports(user: AuthUser | null) {
  const { analytics } = useAnalytics();
  const appVersion = useAppVersion();
  const userId = user?.uid;

  const reportLogin = useEffectEvent(() => {
    const providerId = user?.providers?.[0]?.providerId;
    analytics?.track('login', { loginMethod: providerId === 'password' ? 'email' : providerId, applicationKey });
  });
  useEffect(() => {
    if (userId) reportLogin();
  }, [userId]);

  useEffect(() => {
    setCrashReportTags({
      ...(userId && { userId }),
      ...(appVersion && { appVersion }),
      ...(buildId && { liveupdate: buildId.slice(0, 6) }),
    });
  }, [userId, appVersion]);
}

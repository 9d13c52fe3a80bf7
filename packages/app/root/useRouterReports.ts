import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import type { AuthUser } from '~/core/auth/types';
import { useUserChange } from '~/core/auth/useUserChange';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAppVersion } from '~/core/device/useAppVersion';
import { setCrashReportTags } from '~/core/reports/crashReports';

const { applicationKey, buildId } = EnvironmentConfig;

/** By then most pages have set their title, in milliseconds. */
const untilTitled = 200;

/**
 * Tells analytics of each page, once it could be drawn and has its title; one that is left before that is told by its path. The
 * tabs within a page only change the query. `pathname` is null where the address leads on to another page.
 */
export function usePageReports(pathname: string | null, isRendered: boolean) {
  const { analytics } = useAnalytics();
  const untold = useRef<string>(null);
  const tell = useEffectEvent((title: string) => {
    if (untold.current) analytics?.page({ title, url: untold.current });
    untold.current = null;
  });

  useEffect(() => {
    if (pathname === null) return;
    untold.current = window.location.href;
    return () => tell(pathname);
  }, [pathname]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has its own time
  useEffect(() => {
    if (!isRendered) return;
    const timer = setTimeout(() => tell(document.title), untilTitled);
    return () => clearTimeout(timer);
  }, [pathname, isRendered]);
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

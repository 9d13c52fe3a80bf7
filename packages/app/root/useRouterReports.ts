import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import type { AuthUser } from '~/core/auth/types';
import { useUserChange } from '~/core/auth/useUserChange';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAppVersion } from '~/core/device/useAppVersion';
import { setCrashReportTags } from '~/core/reports/crashReports';

const { applicationKey, buildId } = EnvironmentConfig;

/** In milliseconds. By then most pages have set their title. */
const titleDelay = 200;

/**
 * Sends each page view to analytics, once the page is rendered and has its title. If it is left before that, its path is the
 * title. Tabs within a page only change the query, and count as the same page. `pathname` is null during a redirect.
 */
export function usePageReports(pathname: string | null, isRendered: boolean) {
  const { analytics } = useAnalytics();
  const pendingUrl = useRef<string>(null);
  const sendPageView = useEffectEvent((title: string) => {
    if (pendingUrl.current) analytics?.page({ title, url: pendingUrl.current });
    pendingUrl.current = null;
  });

  useEffect(() => {
    if (pathname === null) return;
    pendingUrl.current = window.location.href;
    return () => sendPageView(pathname);
  }, [pathname]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has its own time
  useEffect(() => {
    if (!isRendered) return;
    const timer = setTimeout(() => sendPageView(document.title), titleDelay);
    return () => clearTimeout(timer);
  }, [pathname, isRendered]);
}

/** Identifies the user to analytics. */
export function useUserReports() {
  const { analytics } = useAnalytics();
  useUserChange(({ user }) => analytics?.identify(user, { application_key: applicationKey }));
}

/** Reports each login to analytics, a restored session too, and tags crash reports with the user and the version. */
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

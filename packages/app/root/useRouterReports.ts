import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import type { AuthUser } from '~/core/auth/types';
import { useUserChange } from '~/core/auth/useUserChange';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAppVersion } from '~/core/device/useAppVersion';
import { setCrashReportTags } from '~/core/reports/crashReports';
import { getLocation, type Movement, type RouterLocation, subscribeToLocation } from '~/core/router/location';
import { nameOfPage } from './nameOfPage';

const { applicationKey, buildId } = EnvironmentConfig;

/** By then a page on display has set its title, in milliseconds. */
const untilTitled = 200;

interface Visit {
  location: RouterLocation;
  url: string;
  timer?: ReturnType<typeof setTimeout>;
}

/** Tells analytics of each page, however short it lasts. `drawn` is where the screen stands by now. */
export function usePageReports(drawn: RouterLocation | undefined) {
  const { analytics } = useAnalytics();
  const visit = useRef<Visit>(null);

  const report = useEffectEvent((title = document.title) => {
    if (!visit.current) return;
    const { url, timer } = visit.current;
    clearTimeout(timer);
    visit.current = null;
    analytics?.page({ title, url });
  });

  useEffect(() => {
    let pathname: string;
    function begin(movement?: Movement) {
      const location = getLocation();
      // A tab that was tapped only replaces the query: the page is the same, and may have yet to be reported.
      if (movement === 'replace' && location.pathname === pathname) {
        if (visit.current) visit.current.location = location;
        return;
      }
      pathname = location.pathname;
      // The last page was left before it could set its title.
      if (visit.current) report(nameOfPage(visit.current.location.pathname));
      // The address bar shows no secrets, while the location may hold some.
      visit.current = { location, url: window.location.href };
    }
    begin();
    const unsubscribe = subscribeToLocation(begin);
    return () => {
      unsubscribe();
      clearTimeout(visit.current?.timer);
    };
  }, []);

  useEffect(() => {
    if (drawn && visit.current?.location === drawn) visit.current.timer = setTimeout(() => report(), untilTitled);
  }, [drawn]);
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

import { Activity, type ComponentType, memo, Suspense, useDeferredValue, useLayoutEffect, useMemo, useRef } from 'react';
import { NotFoundContainer } from '~/core/frame/NotFoundContainer';
import { getScreen } from '~/core/frame/screenLoader';
import { getLocation, navigate } from '~/core/router/location';
import { PageContext, usePageContext } from '~/core/router/PageContext';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { matchRoute, type ResolvedRoute } from '~/core/router/routeSet';
import { useHeadingFocus } from '~/core/router/useHeadingFocus';
import { findDestination, type Session } from './destination';
import { NavigationProgress } from './NavigationProgress';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { keyOf, type OpenPage, useOpenPages } from './useOpenPages';
import { usePrefetch } from './usePrefetch';
import { usePageReports } from './useRouterReports';

interface RouteOutletProps extends Session {
  routes: readonly ResolvedRoute[];
  /** For an address without a screen. */
  NotFound?: ComponentType;
}

/** Its link home reloads the application, which may be broken at that point. */
const NotFoundPage = () => <NotFoundContainer useNextRouter={false} />;

/** Renders the screen of the current address. The previous one stays until the new one has loaded. */
export function RouteOutlet({ routes, isLogin, redirectPath, lacksEmail, NotFound = NotFoundPage }: RouteOutletProps) {
  const { location } = usePageContext();
  const arrival = useMemo(() => {
    // After a login, go straight back to the page that asked for it, without showing the home first.
    const wanted = safeRedirectTarget(new URLSearchParams(location.search).get('redirectUri'));
    const session = { isLogin, redirectPath: wanted ?? redirectPath, lacksEmail };
    return { location, ...findDestination(routes, location.pathname, session) };
  }, [routes, location, isLogin, redirectPath, lacksEmail]);
  const { redirect } = arrival;
  const pages = useOpenPages(arrival);

  useLayoutEffect(() => {
    const { pathname, search } = getLocation();
    if (redirect) navigate(redirect, { replace: true, state: { from: { pathname, search } } });
  }, [redirect]);

  const shown = useDeferredValue<typeof pages | null>(pages, null);
  usePrefetch(routes, shown);
  usePageReports(redirect ? null : location.pathname, shown?.page.location.pathname === location.pathname);
  // Tabs share a key, yet for a screen reader each is a new page.
  useHeadingFocus(shown && `${shown.arrival.match?.route.screen} ${shown.arrival.location.visit}`);
  return (
    <>
      <Suspense fallback={null}>
        {[shown?.page, shown?.hiddenTabs].map(
          (page) =>
            page && (
              <Activity key={page.opening} mode={page === shown?.page ? 'visible' : 'hidden'}>
                <Page {...page} routes={routes} isLogin={isLogin} NotFound={NotFound} />
              </Activity>
            ),
        )}
      </Suspense>
      {shown !== pages && <NavigationProgress />}
    </>
  );
}

/** Finishes all CSS animations. They restart in a tab that is shown again, and the page would fade in once more. */
function finishAnimations() {
  for (const animation of document.getAnimations())
    if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
}

interface PageProps extends OpenPage {
  routes: readonly ResolvedRoute[];
  isLogin: boolean;
  NotFound: ComponentType;
}

const Page = memo(function Page({ routes, location, match, redirect, isLogin, NotFound }: PageProps) {
  const key = keyOf({ match, location });
  // True for hidden tabs, and for the screens of a signed-out account: the next account may be at the same address.
  const isDropped = useRef(false);
  useLayoutEffect(() => {
    if (isDropped.current) requestAnimationFrame(finishAnimations);
    isDropped.current = false;
    return () => void (isDropped.current = true);
  }, []);
  const page = useMemo(() => {
    const keyNow = () => keyOf({ match: matchRoute(routes, getLocation().pathname), location: getLocation() });
    const isStillActive = () => !isDropped.current && keyNow() === key;
    return { location, params: match?.params ?? {}, isStillActive };
  }, [routes, location, match, key]);

  if (redirect) return null;
  // Whoever has just signed out must not see a private page a moment longer.
  if (match?.route.guard === 'member' && !isLogin) return null;

  const screen = match && getScreen(match.route.screen);
  return (
    <PageContext value={page}>
      <ScreenErrorBoundary key={key}>{screen ? <screen.Screen /> : <NotFound />}</ScreenErrorBoundary>
    </PageContext>
  );
});

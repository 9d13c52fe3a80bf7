import { type ComponentType, memo, Suspense, useDeferredValue, useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { NotFoundContainer } from '~/core/frame/NotFoundContainer';
import { getScreen } from '~/core/frame/screenLoader';
import { getLocation, navigate, type RouterLocation } from '~/core/router/location';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { matchRoute, type PlacedRoute, type RouteMatch } from '~/core/router/routeSet';
import { ShownPageContext, useShownPage } from '~/core/router/shownPage';
import { useHeadingFocus } from '~/core/router/useHeadingFocus';
import { type Destination, findDestination, type Session } from './destination';
import { NavigationProgress } from './NavigationProgress';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { usePrefetch } from './usePrefetch';
import { usePageReports } from './useRouterReports';

interface RouteStageProps extends Session {
  routes: readonly PlacedRoute[];
  /** For an address without a screen. */
  NotFound?: ComponentType;
}

/** The application may be past help there, so the way home loads it anew. */
const NotFoundPage = () => <NotFoundContainer useNextRouter={false} />;

/** Draws the screen of the present address; the old one stays until the new one can be drawn whole. */
export function RouteStage({ routes, isLogin, redirectPath, lacksEmail, NotFound = NotFoundPage }: RouteStageProps) {
  const { location } = useShownPage();
  const page = useMemo(() => {
    // After a login, go straight back to the page that asked for it, without showing the home first.
    const wanted = safeRedirectTarget(new URLSearchParams(location.search).get('redirectUri'));
    const session = { isLogin, redirectPath: wanted ?? redirectPath, lacksEmail };
    return { location, destination: findDestination(routes, location.pathname, session) };
  }, [routes, location, isLogin, redirectPath, lacksEmail]);
  const { destination } = page;
  const redirect = 'redirect' in destination ? destination.redirect : null;

  useLayoutEffect(() => {
    const { pathname, search } = getLocation();
    if (redirect) navigate(redirect, { replace: true, state: { from: { pathname, search } } });
  }, [redirect]);

  const shown = useDeferredValue<typeof page | null>(page, null);
  usePrefetch(routes, shown);
  usePageReports(redirect ? null : location.pathname, shown?.location.pathname === location.pathname);
  return (
    <>
      <Suspense fallback={null}>{shown && <Page {...shown} routes={routes} isLogin={isLogin} NotFound={NotFound} />}</Suspense>
      {shown !== page && <NavigationProgress />}
    </>
  );
}

/**
 * A key for one opening of a screen. Tabs share theirs, and so do addresses that replace each other: a swipe through the gachas
 * changes the address without leaving the screen.
 */
function openingOf(match: RouteMatch | null, { visit }: RouterLocation) {
  return typeof match?.route.at === 'object' ? match.route.screen : `${match?.route.screen} ${visit}`;
}

interface PageProps {
  routes: readonly PlacedRoute[];
  location: RouterLocation;
  destination: Destination;
  isLogin: boolean;
  NotFound: ComponentType;
}

const Page = memo(function Page({ routes, location, destination, isLogin, NotFound }: PageProps) {
  const match = 'match' in destination ? destination.match : null;
  const key = openingOf(match, location);
  // When an account ends, its screens are dropped, but the next account may be at the same address.
  const isDropped = useRef(false);
  useEffect(() => {
    isDropped.current = false;
    return () => void (isDropped.current = true);
  }, []);
  const page = useMemo(() => {
    const isMeant = () => !isDropped.current && openingOf(matchRoute(routes, getLocation().pathname), getLocation()) === key;
    return { location, params: match?.params ?? {}, isMeant };
  }, [routes, location, match, key]);
  // Tabs share a key, yet each is another page to whoever hears it.
  useHeadingFocus(`${match?.route.screen} ${location.visit}`);

  if ('redirect' in destination) return null;
  // Whoever has just signed out must not see a private page a moment longer.
  if (match?.route.guard === 'member' && !isLogin) return null;

  const screen = match && getScreen(match.route.screen);
  return (
    <ShownPageContext value={page}>
      <ScreenErrorBoundary key={key}>{screen ? <screen.Screen /> : <NotFound />}</ScreenErrorBoundary>
    </ShownPageContext>
  );
});

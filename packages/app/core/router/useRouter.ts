import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getLocation, navigate, navigateBack, type RouterLocation } from './location';
import { generatePath } from './paths';
import { getRouteTable, type RouteKey } from './routeTable';
import { useShownPage } from './shownPage';

const table = getRouteTable(EnvironmentConfig.applicationType);

function column(field: 'path' | 'name') {
  return Object.fromEntries(Object.entries(table).map(([key, entry]) => [key, entry[field]])) as Record<RouteKey, string>;
}

export const routerPages = column('path');
export const routerNames = column('name');

/** A path with its query, or the parts of one. */
export type Target = string | { pathname: string; search?: string; state?: unknown };

function go(target: Target, replace: boolean) {
  if (typeof target === 'string') return navigate(target, { replace });
  const { pathname, search = '', state } = target;
  navigate(pathname + (search && !search.startsWith('?') ? `?${search}` : search), { replace, state });
}

const homePath = () =>
  EnvironmentConfig.applicationType === 'standalone'
    ? generatePath(routerPages.ArtistTop, { artistId: EnvironmentConfig.artistId })
    : routerPages.GlobalHome;

/** One step back, but never out of the application: where it was opened, back means `fallback` or home. */
function goBack(fallback?: string) {
  if (getLocation().key === undefined) navigate(fallback ?? homePath());
  else navigateBack();
}

/** Leads back to a page that the fan was sent away from: to its own entry where that lies right behind, not to a second one. */
function returnTo(path: string) {
  if (getLocation().before === path) navigateBack();
  else navigate(path, { replace: true });
}

const push = (target: Target) => go(target, false);
const replace = (target: Target) => go(target, true);

/** Screens know each other by route keys: `router.push(generatePath(routerPages.PostDetail, { postId }))`. */
export function useRouter() {
  const { location, params, isStillActive } = useShownPage();
  const router = useMemo(
    () => ({
      push,
      replace,
      /** A screen stays up until the next one can be drawn. A second tap on its Back must not lead further, or here again. */
      goBack: (fallback?: string) => isStillActive() && goBack(fallback),
      returnTo,
      pathname: location.pathname,
      /** What the address says: its query and, before that, the parameters of its path. */
      query: { ...Object.fromEntries(new URLSearchParams(location.search)), ...params } as Partial<Record<string, string>>,
    }),
    [location, params, isStillActive],
  );
  return { routerPages, routerNames, router, generatePath, location };
}

/** Tells the address, at once and after each change. */
export function useLocationChange(onChange: (change: { location: RouterLocation }) => void) {
  const { location } = useShownPage();
  const tell = useEffectEvent(onChange);
  useEffect(() => tell({ location }), [location]);
}

/** Null while drawing for the first time. */
export function useCurrentPathname() {
  const [pathname, setPathname] = useState<string | null>(null);
  useLocationChange(({ location }) => setPathname(location.pathname));
  return pathname;
}

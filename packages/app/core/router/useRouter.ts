import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getLocation, navigate, navigateBack, navigateBackTo, type RouterLocation } from './location';
import { usePageContext } from './PageContext';
import { generatePath } from './paths';
import { withRedirect } from './redirectTarget';
import { getRouteTable, type RouteKey } from './routeTable';

const { applicationType, artistId } = EnvironmentConfig;

const table = getRouteTable(applicationType);

function column(field: 'path' | 'name') {
  return Object.fromEntries(Object.entries(table).map(([key, entry]) => [key, entry[field]])) as Record<RouteKey, string>;
}

export const routerPages = column('path');
const routerNames = column('name');

/** A path with its query, or the parts of one. */
type Target = string | { pathname: string; search?: string; state?: unknown };

function go(target: Target, replace: boolean) {
  if (typeof target === 'string') return navigate(target, { replace });
  const { pathname, search = '', state } = target;
  navigate(pathname + (search && !search.startsWith('?') ? `?${search}` : search), { replace, state });
}

/** The home: the artist's page, when the build belongs to one artist. */
export const homePath =
  applicationType === 'standalone' ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;

/** The page of the artist whom the build names, in any kind of build. It opens after a registration. */
export const artistHomePath = artistId ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;

/**
 * Goes back one page, but never out of the application: on the page where it was opened, it leads to the page before a redirect,
 * to `fallback` or home.
 */
function goBack(fallback?: string) {
  const { key, before } = getLocation();
  if (key !== undefined) navigateBack();
  else if (before?.length) navigateBackTo(before);
  else navigate(fallback ?? homePath);
}

/**
 * Returns to a page that the user came from, say to log in, without adding a second history entry for it. If the route guard has
 * replaced that page by the login, it leads on from there.
 */
function returnTo(path: string) {
  const { key, before = [] } = getLocation();
  // After a redirect, `before` also names pages that are no entries any more; `key` counts those that are.
  const entries = key === undefined ? [] : before.slice(-Number(key));
  // The page itself comes first: from its login it would get a second entry.
  const target = [path, withRedirect(routerPages.Login, path)].find((page) => entries.includes(page));
  if (target) navigateBack(entries.length - entries.lastIndexOf(target));
  else navigate(path, { replace: true });
}

const push = (target: Target) => go(target, false);
const replace = (target: Target) => go(target, true);

/** The router of a screen. Pages are named by route keys: `router.push(generatePath(routerPages.PostDetail, { postId }))`. */
export function useRouter() {
  const { location, params, isStillActive } = usePageContext();
  const router = useMemo(
    () => ({
      push,
      replace,
      /** A screen stays mounted until the next one can be rendered. Meanwhile a second tap on its back button must do nothing. */
      goBack: (fallback?: string) => isStillActive() && goBack(fallback),
      returnTo,
      pathname: location.pathname,
      /** The parameters of the URL's query and of its path; the path's win. */
      query: { ...Object.fromEntries(new URLSearchParams(location.search)), ...params },
    }),
    [location, params, isStillActive],
  );
  return { routerPages, routerNames, router, generatePath, location };
}

/** Calls back with the page's location, on mount and after each change. */
export function useLocationChange(onChange: (change: { location: RouterLocation }) => void) {
  const { location } = usePageContext();
  const notify = useEffectEvent(onChange);
  useEffect(() => notify({ location }), [location]);
}

/** The page's path, but null in the first render. */
export function useCurrentPathname() {
  const [pathname, setPathname] = useState<string | null>(null);
  useLocationChange(({ location }) => setPathname(location.pathname));
  return pathname;
}

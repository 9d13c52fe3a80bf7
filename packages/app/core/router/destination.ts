import { matchRoute, type PlacedRoute, type RouteMatch } from './routeSet';
import { routeTable } from './routeTable';

export interface Session {
  isLogin: boolean;
  /** Where guest-only pages send a signed-in user. */
  redirectPath: string;
}

export type Destination = { match: RouteMatch | null } | { redirect: string };

/** What the guards make of a path: a screen, the not-found screen (no match), or another path. */
export function findDestination(
  routes: readonly PlacedRoute[],
  pathname: string,
  { isLogin, redirectPath }: Session,
): Destination {
  if (pathname === '/' && routes.some(({ at }) => at === 'Top')) return { redirect: routeTable.Top.path };
  const match = matchRoute(routes, pathname);
  if (match?.route.guard === 'member' && !isLogin) {
    return { redirect: `${routeTable.Login.path}?redirectUri=${encodeURIComponent(pathname)}` };
  }
  if (match?.route.guard === 'guest' && isLogin) return { redirect: redirectPath };
  return { match };
}

import { matchPath } from '~/core/router/paths';
import { withRedirect } from '~/core/router/redirectTarget';
import { matchRoute, type ResolvedRoute, type RouteMatch } from '~/core/router/routeSet';
import { routeTable } from '~/core/router/routeTable';

export interface Session {
  isLogin: boolean;
  /** Where guest-only pages send a signed-in user. */
  redirectPath: string;
  /** A social sign-in brought no e-mail address, and the account has none yet. */
  lacksEmail?: boolean;
}

/** The pages where users land after signing in. */
const homes = [routeTable.GlobalHome, routeTable.ArtistTop].map(({ path }) => path);

/** Where a path leads: to a screen, to the not-found screen (no match), or to another path. */
export interface Destination {
  match?: RouteMatch | null;
  redirect?: string;
}

/** The route guards: they decide who may see a page, and where everybody else is redirected. */
export function findDestination(
  routes: readonly ResolvedRoute[],
  pathname: string,
  { isLogin, redirectPath, lacksEmail }: Session,
): Destination {
  if (pathname === '/' && routes.some(({ at }) => at === 'Top')) return { redirect: routeTable.Top.path };
  if (lacksEmail && homes.some((path) => matchPath(path, pathname))) return { redirect: routeTable.MailRegister.path };
  const match = matchRoute(routes, pathname);
  if (match?.route.guard === 'member' && !isLogin) return { redirect: withRedirect(routeTable.Login.path, pathname) };
  if (match?.route.guard === 'guest' && isLogin) return { redirect: lacksEmail ? routeTable.MailRegister.path : redirectPath };
  return { match };
}

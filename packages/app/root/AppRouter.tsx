import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { getScreen } from '~/core/frame/screenLoader';
import { getFanRoutes, matchRoute } from '~/core/router/routeSet';
import { routeTable } from '~/core/router/routeTable';
import { ConsoleWebRouter } from './ConsoleWebRouter';
import { OrganizationRouter } from './OrganizationRouter';
import { StandaloneRouter } from './StandaloneRouter';
import { useSessionReports } from './useRouterReports';
import { useStatusBarStyle } from './useStatusBarStyle';

const { applicationType, environment, web, webRestrictionTestHost } = EnvironmentConfig;

const FullRouter = applicationType === 'standalone' ? StandaloneRouter : OrganizationRouter;

// Prefetch the screen of the address while the session is being looked up.
const { pathname } = window.location;
const first = matchRoute(getFanRoutes(applicationType, true), pathname === '/' ? routeTable.Top.path : pathname);
if (first) getScreen(first.route.screen).prefetch();

/** Chooses the router for this build, device and user, as soon as it is known who is signed in. */
export function AppRouter() {
  const { user, loading, userClaims } = useCurrentUser();
  const isConsole = isTenantArtist(userClaims);
  useStatusBarStyle();
  useSessionReports(user);

  if (loading) return null;

  const isOpenTestBuild = environment !== 'production' && window.location.host !== webRestrictionTestHost;
  const ChosenRouter = web || getPlatform() !== 'web' || isConsole || isOpenTestBuild ? FullRouter : ConsoleWebRouter;
  return <ChosenRouter user={user} isConsole={isConsole} />;
}

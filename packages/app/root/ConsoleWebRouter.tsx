import { NotFoundWebPage } from '~/core/frame/NotFoundWebPage';
import { getConsoleRoutes, getFanRoutes } from '~/core/router/routeSet';
import { routeTable } from '~/core/router/routeTable';
import type { RouterProps } from './FullRouter';
import { RouteOutlet } from './RouteOutlet';
import { useRedirectPath } from './useRedirectPath';
import { useUserReports } from './useRouterReports';

const login = getFanRoutes('organization', false).filter(({ at }) => at === 'Login');
const loginAndConsole = [...login, ...getConsoleRoutes()];
const noRoutes: typeof loginAndConsole = [];

/** For browsers in which only artists may use this build: they can sign in, everybody else is sent to the application. */
export function ConsoleWebRouter({ user }: RouterProps) {
  const redirectPath = useRedirectPath(routeTable.ConsoleDashboard.path);
  useUserReports();

  if (redirectPath === null) return null;
  const routes = user ? noRoutes : loginAndConsole;
  return <RouteOutlet routes={routes} isLogin={!!user} redirectPath={redirectPath} NotFound={NotFoundWebPage} />;
}

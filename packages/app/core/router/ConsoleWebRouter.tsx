import { NotFoundWebPage } from '../frame/NotFoundWebPage';
import type { RouterProps } from './FullRouter';
import { RouteStage } from './RouteStage';
import { getConsoleRoutes, getFanRoutes } from './routeSet';
import { routeTable } from './routeTable';
import { useRedirectPath } from './useRedirectPath';
import { usePageReports } from './useRouterReports';

const login = getFanRoutes('organization', false).filter(({ at }) => at === 'Login');
const loginAndConsole = [...login, ...getConsoleRoutes()];

/** For browsers in which only artists may use this build: they can sign in, everybody else is sent to the application. */
export function ConsoleWebRouter({ user }: RouterProps) {
  const redirectPath = useRedirectPath(routeTable.ConsoleDashboard.path);
  usePageReports();

  if (redirectPath === null) return null;
  if (user) return <NotFoundWebPage />;
  return <RouteStage routes={loginAndConsole} isLogin={false} redirectPath={redirectPath} NotFound={NotFoundWebPage} />;
}

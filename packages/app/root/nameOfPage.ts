import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { matchPath } from '~/core/router/paths';
import { getRouteTable } from '~/core/router/routeTable';

/** The name of the first route that fits a path; the path itself when none does. */
export function nameOfPage(pathname: string) {
  const routes = Object.values(getRouteTable(EnvironmentConfig.applicationType));
  try {
    return routes.find(({ path }) => matchPath(path, pathname))?.name ?? pathname;
  } catch {
    return pathname; // a broken escape
  }
}

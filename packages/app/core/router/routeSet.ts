import type { ApplicationType } from '../config/AppManifest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { consoleRoutes } from './consoleRoutes';
import { fanRoutes } from './fanRoutes';
import { matchPath } from './paths';
import type { Route } from './route';
import { getRouteTable, routeTable } from './routeTable';

type Routes = (typeof fanRoutes)[keyof typeof fanRoutes] | typeof consoleRoutes;

/** The containers that the routes name. */
export type ScreenName = Routes[number]['screen'];

/** The containers that only artists open. */
export type ConsoleScreenName = (typeof consoleRoutes)[number]['screen'];

/** A route with its pattern, ready to match. */
export interface ResolvedRoute extends Route<ScreenName> {
  pattern: string;
}

function resolveRoutes(
  routes: readonly Route<ScreenName>[],
  table: ReturnType<typeof getRouteTable>,
  modules = EnvironmentConfig.modules,
): ResolvedRoute[] {
  return routes
    .filter(({ module }) => !module || modules[module])
    .map((route) => ({ ...route, pattern: typeof route.at === 'string' ? table[route.at].path : route.at.tabs }));
}

/** The fans' routes in this kind of build, followed by those of the console for an artist. */
export function getFanRoutes(applicationType: ApplicationType, isConsole: boolean, modules = EnvironmentConfig.modules) {
  return [
    ...resolveRoutes(fanRoutes[applicationType], getRouteTable(applicationType), modules),
    ...(isConsole ? getConsoleRoutes(modules) : []),
  ];
}

export const getConsoleRoutes = (modules = EnvironmentConfig.modules) => resolveRoutes(consoleRoutes, routeTable, modules);

export interface RouteMatch {
  route: ResolvedRoute;
  params: Record<string, string>;
}

/** The first route that fits the whole path. */
export function matchRoute(routes: readonly ResolvedRoute[], pathname: string): RouteMatch | null {
  try {
    for (const route of routes) {
      const params = matchPath(route.pattern, pathname);
      if (params) return { route, params };
    }
  } catch {
    // The path has a malformed escape: it names no page.
  }
  return null;
}

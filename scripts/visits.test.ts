// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { organizationScreens, type Screens, screens } from '../e2e/screens.ts';
import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';
import { artistTabPages, globalTabPages } from '../packages/app/core/frame/tabPages.ts';
import { consoleRoutes } from '../packages/app/core/router/consoleRoutes.ts';
import { fanRoutes } from '../packages/app/core/router/fanRoutes.ts';
import { generatePath } from '../packages/app/core/router/paths.ts';
import type { Route } from '../packages/app/core/router/route.ts';
import { getFanRoutes, matchRoute } from '../packages/app/core/router/routeSet.ts';
import { getRouteTable } from '../packages/app/core/router/routeTable.ts';
import { manifests } from '../tenants/index.ts';

/** The screens that the browser tests open in a build; of tabs, each is one. */
function listVisited(visits: Screens, manifest: string) {
  // A manifest without a type counts as an organization; the tenant of that name leaves it out.
  const { applicationType = 'organization', custom } = manifests[manifest] as AppManifest;
  const routes = getFanRoutes(applicationType, true, custom.modules);
  const paths = Object.values(visits).flatMap((each) => each.map((visit) => (typeof visit === 'string' ? visit : visit.path)));
  return paths.map((path) => {
    // The query is cut off before matching. A path without a route gives undefined, which equals
    // no screen's name, so the screen it was meant for is still reported.
    const { route, params } = matchRoute(routes, path.replace(/\?.*/, '')) ?? {};
    // Has to give the same form as `listScreens`, a screen's name and its tab with a space
    // between, or the comparison below finds nothing.
    return typeof route?.at === 'object' ? `${route.screen} ${params?.tab}` : route?.screen;
  });
}

function listScreens({ at, screen }: Route) {
  if (typeof at === 'string') return [screen];
  // Takes the choices out of the pattern: "/:tab(cards|items)" gives "cards|items", and so one
  // name for each of the two tabs.
  const [, tabs = ''] = /:tab\((.*)\)/.exec(at.tabs) ?? [];
  return tabs.split('|').map((tab) => `${screen} ${tab}`);
}

test('screens.ts leaves no screen out', () => {
  // Each list of visits is matched against the routes of a build of its own type, standalone or
  // organization.
  const visited = new Set([...listVisited(screens, 'velmiranoste'), ...listVisited(organizationScreens, 'organization')]);
  // Both types' routes are joined, so a screen may be listed twice; the check is a lookup in a
  // set, which repeats don't disturb.
  const existing = [...fanRoutes.standalone, ...fanRoutes.organization, ...consoleRoutes].flatMap(listScreens);
  expect(existing.filter((screen) => !visited.has(screen))).toEqual([]);
});

test.each(Object.keys(manifests))('each tab of the build "%s" opens its page', (name) => {
  const { applicationType = 'organization', custom } = manifests[name] as AppManifest;
  // A manifest may leave out either list of tabs; it then has none to check.
  const { globalTabs = [], artistTabs = [], modules } = custom;
  const [routes, table] = [getFanRoutes(applicationType, false, modules), getRouteTable(applicationType)];
  const tabs = [
    ...globalTabs.map((tab) => ({ tab, page: globalTabPages[tab] })),
    ...artistTabs.map((tab) => ({ tab, page: artistTabPages[tab] })),
  ];
  // Lost is a tab whose path has no route, or whose route names another tab: "trade" fails if its
  // address yields "home". Without a tab in the address, any match is enough.
  const lost = tabs.filter(({ tab, page }) => {
    const match = matchRoute(routes, generatePath(table[page].path, { artistId: 'a1' }));
    // Several tabs share a container, which renders the one in the address.
    return !match || (match.params.tab ?? tab) !== tab;
  });
  expect(lost).toEqual([]);
});

import type { ModuleFlags } from '../config/AppManifest';
import type { RouteKey } from './routeTable';

/** Who may see a screen: only guests, only signed-in users, or everybody. */
type Guard = 'guest' | 'member' | 'open';

export interface Route<Screen extends string = string> {
  /** A key of the route table, or the tabs' own pattern. */
  at: RouteKey | TabPattern;
  guard: Guard;
  /** Name of the container, as in the application's `screens.ts`. */
  screen: Screen;
  /** Left out of builds without this module. */
  module?: keyof ModuleFlags;
}

/** One path pattern for all tabs of a bar. Their container stays mounted while the tab changes. */
interface TabPattern {
  tabs: string;
}

export const tabs = (pattern: string): TabPattern => ({ tabs: pattern });

const guarded =
  (guard: Guard) =>
  <const Screen extends string>(at: Route['at'], screen: Screen, module?: keyof ModuleFlags): Route<Screen> => ({
    at,
    guard,
    screen,
    module,
  });

export const guest = guarded('guest');
export const member = guarded('member');
export const open = guarded('open');

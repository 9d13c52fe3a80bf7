import type { ComponentType } from 'react';
import type { consoleRoutes } from './consoleRoutes';
import { createLazyScreen, type LazyScreen } from './createLazyScreen';
import type { organizationRoutes } from './organizationRoutes';
import type { standaloneRoutes } from './standaloneRoutes';

type Routes = typeof organizationRoutes | typeof standaloneRoutes | typeof consoleRoutes;

/** The containers that the route lists name. */
export type ScreenName = Routes[number]['screen'];

/** How to load each container. */
export type ScreenTable<Names extends ScreenName = ScreenName> = {
  [Name in Names]: () => Promise<{ [Export in Name]: ComponentType }>;
};

let table: Partial<ScreenTable> = {};
let made = new Map<ScreenName, LazyScreen>();

/** The shell knows no screen by itself: the application hands it the table at start-up. */
export function handScreens(screens: Partial<ScreenTable>) {
  table = screens;
  made = new Map();
}

/** The screen of a container name, or nothing when that isn't built. */
export function getScreen(name: ScreenName): LazyScreen | undefined {
  const known = made.get(name);
  if (known) return known;
  const load = table[name] as (() => Promise<Record<string, ComponentType>>) | undefined;
  if (!load) return undefined;
  // The importing function itself, since the name of its file is read from it.
  const screen = createLazyScreen(load, name);
  made.set(name, screen);
  return screen;
}

import type { ComponentType } from 'react';
import type { consoleRoutes } from './consoleRoutes';
import { NotFoundContainer } from '../frame/NotFoundContainer';
import { createLazyScreen, type LazyScreen } from './createLazyScreen';
import { loadBundle } from './loadBundle';
import type { organizationRoutes } from './organizationRoutes';
import type { standaloneRoutes } from './standaloneRoutes';

type Routes = typeof organizationRoutes | typeof standaloneRoutes | typeof consoleRoutes;

/** The containers that the route lists name. */
export type ScreenName = Routes[number]['screen'];

/** The containers that only artists open. */
export type ConsoleScreenName = (typeof consoleRoutes)[number]['screen'];

/** How to load each container. */
export type ScreenTable<Names extends ScreenName = ScreenName> = {
  [Name in Names]: () => Promise<{ [Export in Name]: ComponentType }>;
};

type Load = () => Promise<Record<string, ComponentType>>;

/** Finds the table that has a screen. */
type FindTable = (name: ScreenName) => Promise<Partial<ScreenTable>>;

let table: Partial<ScreenTable> = {};
let findTable: FindTable | undefined;
let made = new Map<ScreenName, LazyScreen>();

/** The shell knows no screen by itself: the application hands it a newcomer's at start-up, and the way to all others. */
export function handScreens(screens: Partial<ScreenTable>, findLater?: FindTable) {
  table = screens;
  findTable = findLater;
  made = new Map();
}

async function loadLater(name: ScreenName, find: FindTable): Promise<Record<string, ComponentType>> {
  const load = (await find(name))[name] as Load | undefined;
  return load ? loadBundle(load) : { [name]: NotFoundContainer };
}

/** The screen of a container name, or nothing when that isn't built. */
export function getScreen(name: ScreenName): LazyScreen | undefined {
  const known = made.get(name);
  if (known) return known;
  const find = findTable;
  const load = (table[name] as Load | undefined) ?? (find && (() => loadLater(name, find)));
  if (!load) return undefined;
  // The importing function itself, since the name of its file is read from it.
  const screen = createLazyScreen(load, name);
  made.set(name, screen);
  return screen;
}

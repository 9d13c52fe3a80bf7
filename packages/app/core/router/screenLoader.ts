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

let table: Partial<ScreenTable> = {};
let loadConsoleTable: () => Promise<Partial<ScreenTable>> = async () => ({});
let made = new Map<ScreenName, LazyScreen>();

/** The shell knows no screen by itself: the application hands it the table at start-up, and the way to the console's. */
export function handScreens(screens: Partial<ScreenTable>, loadConsole = loadConsoleTable) {
  table = screens;
  loadConsoleTable = loadConsole;
  made = new Map();
}

async function loadConsoleScreen(name: ScreenName): Promise<Record<string, ComponentType>> {
  const load = (await loadConsoleTable())[name] as Load | undefined;
  return load ? loadBundle(load) : { [name]: NotFoundContainer };
}

/** The screen of a container name, or nothing when that isn't built. */
export function getScreen(name: ScreenName): LazyScreen | undefined {
  const known = made.get(name);
  if (known) return known;
  const load = (table[name] as Load | undefined) ?? (name.startsWith('Console') ? () => loadConsoleScreen(name) : undefined);
  if (!load) return undefined;
  // The importing function itself, since the name of its file is read from it.
  const screen = createLazyScreen(load, name);
  made.set(name, screen);
  return screen;
}

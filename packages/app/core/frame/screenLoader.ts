import type { ComponentType } from 'react';
import type { ScreenName } from '../router/routeSet';
import { createLazyScreen, type LazyScreen } from './createLazyScreen';

/** How to load each container. */
export type ScreenTable<Names extends ScreenName = ScreenName> = {
  [Name in Names]: () => Promise<{ [Export in Name]: ComponentType }>;
};

type Load = () => Promise<Record<string, ComponentType>>;

/** Loads the table that has a screen. */
type FindTable = (name: ScreenName) => Promise<Partial<ScreenTable>>;

let table: Partial<ScreenTable> = {};
let findTable: FindTable = async () => table;
let made = new Map<ScreenName, LazyScreen>();

/**
 * Called at start-up. The shell has no list of screens: the application gives it those for newcomers, and a way to load the
 * tables of all others.
 */
export function registerScreens(screens: Partial<ScreenTable>, findLater: FindTable = async () => screens) {
  table = screens;
  findTable = findLater;
  made = new Map();
}

const loadLater = async (name: ScreenName) => ((await findTable(name))[name] as Load)();

export function getScreen(name: ScreenName): LazyScreen {
  const known = made.get(name);
  if (known) return known;
  const screen = createLazyScreen((table[name] as Load | undefined) ?? (() => loadLater(name)), name);
  made.set(name, screen);
  return screen;
}

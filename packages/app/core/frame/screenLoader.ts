import type { ComponentType } from 'react';
import type { ScreenName } from '../router/routeSet';
import { createLazyScreen, type LazyScreen } from './createLazyScreen';

/** Dynamic imports of the screen containers, by name. */
export type ScreenTable<Names extends ScreenName = ScreenName> = {
  [Name in Names]: () => Promise<{ [Export in Name]: ComponentType }>;
};

type Load = () => Promise<Record<string, ComponentType>>;

/** Loads the table that has a screen. */
type FindTable = (name: ScreenName) => Promise<Partial<ScreenTable>>;

let table: Partial<ScreenTable> = {};
let findTable: FindTable = async () => table;
let lazyScreens = new Map<ScreenName, LazyScreen>();

/**
 * Called at start-up with the table for new visitors, and a function that loads the tables of all other screens. This way `core`
 * imports no feature.
 */
export function registerScreens(screens: Partial<ScreenTable>, findLater: FindTable = async () => screens) {
  table = screens;
  findTable = findLater;
  lazyScreens = new Map();
}

const loadLater = async (name: ScreenName) => ((await findTable(name))[name] as Load)();

/** A container's lazy component, always the same one. */
export function getScreen(name: ScreenName): LazyScreen {
  const known = lazyScreens.get(name);
  if (known) return known;
  const screen = createLazyScreen((table[name] as Load | undefined) ?? (() => loadLater(name)), name);
  lazyScreens.set(name, screen);
  return screen;
}

import type { ComponentType } from 'react';
import { createLazyScreen, type LazyScreen } from './createLazyScreen';
import { type ScreenName, screens } from './screens';

const made = new Map<ScreenName, LazyScreen>();

/** The screen of a container name, or nothing when that isn't built. */
export function getScreen(name: ScreenName): LazyScreen | undefined {
  const known = made.get(name);
  if (known) return known;
  const load = screens[name] as (() => Promise<Record<string, ComponentType>>) | undefined;
  if (!load) return undefined;
  // The importing function itself, since the name of its file is read from it.
  const screen = createLazyScreen(load, name);
  made.set(name, screen);
  return screen;
}

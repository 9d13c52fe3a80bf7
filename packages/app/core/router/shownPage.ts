import { createContext, useContext, useSyncExternalStore } from 'react';
import { getLocation, type RouterLocation, subscribeToLocation } from './location';

interface ShownPage {
  location: RouterLocation;
  /** Filled in by the path's pattern. */
  params: Readonly<Record<string, string>>;
  /** Whether the present address still means this very opening of the screen. */
  isStillActive: () => boolean;
}

/**
 * The page that a screen was drawn for. While the next one is on its way, the old screen must go on reading its own
 * address, or it would scroll to its top and Back would have lost the place.
 */
export const ShownPageContext = createContext<ShownPage | null>(null);

const neverChanges = () => () => {};
const noParams = {};
const always = () => true;

/** Inside a screen its own page, elsewhere the present address. */
export function useShownPage(): ShownPage {
  const page = useContext(ShownPageContext);
  const location = useSyncExternalStore(page ? neverChanges : subscribeToLocation, page ? () => page.location : getLocation);
  return page ?? { location, params: noParams, isStillActive: always };
}

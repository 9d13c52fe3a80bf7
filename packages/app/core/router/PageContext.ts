import { createContext, useContext, useSyncExternalStore } from 'react';
import { getLocation, type RouterLocation, subscribeToLocation } from './location';

interface PageContextValue {
  location: RouterLocation;
  /** Filled in by the path's pattern. */
  params: Readonly<Record<string, string>>;
  /** Whether the current URL still belongs to this very opening of the screen. */
  isStillActive: () => boolean;
}

/**
 * The location that a screen was rendered for. While the next page loads, the old screen must go on reading its own location, or
 * it would scroll to its top and Back would have lost the position.
 */
export const PageContext = createContext<PageContextValue | null>(null);

const neverChanges = () => () => {};
const noParams = {};
const always = () => true;

/** Inside a screen that screen's own location, elsewhere the current one. */
export function usePageContext(): PageContextValue {
  const page = useContext(PageContext);
  const location = useSyncExternalStore(page ? neverChanges : subscribeToLocation, page ? () => page.location : getLocation);
  return page ?? { location, params: noParams, isStillActive: always };
}

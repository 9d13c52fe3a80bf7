import { useSyncExternalStore } from 'react';
import { subscribeToLocation } from './location';
import { useShownPage } from './shownPage';

/**
 * Whether the fan is still here. A screen stays up until the next one can be drawn, which takes a while on a slow line:
 * what sounds or moves ends with `isActive`, and a late answer asks `isStillActive` before it leads anywhere.
 */
export function useActiveScreen() {
  const { isStillActive } = useShownPage();
  const isActive = useSyncExternalStore(subscribeToLocation, isStillActive);
  return { isActive, isStillActive };
}

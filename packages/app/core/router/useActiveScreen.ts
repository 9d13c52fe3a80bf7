import { useSyncExternalStore } from 'react';
import { subscribeToLocation } from './location';
import { usePageContext } from './PageContext';

/**
 * Whether this screen is still the current one. It stays mounted until the next one can be rendered, which takes a while on a
 * slow line: sound and animations end with `isActive`, and a late answer checks `isStillActive` before it navigates.
 */
export function useActiveScreen() {
  const { isStillActive } = usePageContext();
  const isActive = useSyncExternalStore(subscribeToLocation, isStillActive);
  return { isActive, isStillActive };
}

import { useSyncExternalStore } from 'react';
import { subscribeToLocation } from './location';
import { useShownPage } from './shownPage';

/**
 * Whether the fan is still here. A screen stays up until the next one can be drawn, which takes a while on a slow line:
 * what sounds or moves ends with `onScreen`, and a late answer asks `isOnScreen` before it leads anywhere.
 */
export function useOnScreen() {
  const { isMeant: isOnScreen } = useShownPage();
  const onScreen = useSyncExternalStore(subscribeToLocation, isOnScreen);
  return { onScreen, isOnScreen };
}

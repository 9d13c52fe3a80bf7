import { useEffect, useEffectEvent } from 'react';

/**
 * Runs `act` when the page is unloaded. The browser waits for nothing in it. If Back restores the page from the browser's
 * back/forward cache, what `act` has ended is missing, so the page is reloaded.
 */
export function useUnloadHandler(act: () => unknown) {
  const onUnload = useEffectEvent(() => void act());
  useEffect(() => {
    const listener = () => onUnload();
    const onRestored = ({ persisted }: PageTransitionEvent) => persisted && window.location.reload();
    window.addEventListener('pagehide', listener);
    window.addEventListener('pageshow', onRestored);
    return () => {
      window.removeEventListener('pagehide', listener);
      window.removeEventListener('pageshow', onRestored);
    };
  }, []);
}

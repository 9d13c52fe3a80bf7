import { useEffect, useEffectEvent } from 'react';

/**
 * Runs when the page goes. Nothing in it can be waited for. If Back brings the page as the browser had kept it, what was ended
 * here is missing, so the page is reloaded.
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

import { useEffect, useEffectEvent } from 'react';

/** Runs when the page goes. Nothing in it can be waited for. */
export function useUnloadHandler(act: () => unknown) {
  const onUnload = useEffectEvent(() => void act());
  useEffect(() => {
    const listener = () => onUnload();
    window.addEventListener('pagehide', listener);
    return () => window.removeEventListener('pagehide', listener);
  }, []);
}

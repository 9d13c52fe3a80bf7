import { useEffect, useEffectEvent } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getCacheAccount } from '~/data/client/account';

/** Calls `persist` whenever the screen may be about to close: by Back, with its tab, or with the application. */
export function usePersistOnLeave(persist: () => void) {
  const { user } = useCurrentUser();
  const onLeave = useEffectEvent(() => {
    // Signing out closes the screen as well, but has just removed all that was stored: nothing may be written after it.
    if (getCacheAccount() === user?.uid) persist();
  });

  useEffect(() => {
    const listener = () => onLeave();
    // Not when the tab comes back into view: another artist may have signed in meanwhile.
    const onHidden = () => document.visibilityState === 'hidden' && onLeave();
    document.addEventListener('visibilitychange', onHidden);
    window.addEventListener('pagehide', listener);
    return () => {
      document.removeEventListener('visibilitychange', onHidden);
      window.removeEventListener('pagehide', listener);
      onLeave();
    };
  }, []);
}

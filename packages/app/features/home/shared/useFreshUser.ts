import { useEffect, useEffectEvent } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useMessage } from '~/core/messages/useMessage';

/** Reads the signed-in user again whenever a home has loaded: name and picture may have changed on another device. */
export function useFreshUser(hasLoaded: boolean) {
  const { user, reloadUser } = useAuth();
  const { showError } = useMessage();
  const reload = useEffectEvent(() => {
    if (user) reloadUser().catch(showError);
  });
  useEffect(() => {
    if (hasLoaded) reload();
  }, [hasLoaded]);
}

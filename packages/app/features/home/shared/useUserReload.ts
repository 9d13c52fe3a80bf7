import { useEffect, useEffectEvent } from 'react';
import { isSessionEnd } from '~/core/auth/sessionCheck';
import { useAuth } from '~/core/auth/useAuth';
import { useMessage } from '~/core/messages/useMessage';
import { transportError } from '~/data/client/OperationError';

/** Reloads the signed-in user whenever a home has loaded: name and image may have changed on another device. */
export function useUserReload(hasLoaded: boolean) {
  const { user, reloadUser } = useAuth();
  const { showError } = useMessage();
  const reload = useEffectEvent(() => {
    // The authentication service's own message for an outage isn't meant for users.
    if (user) reloadUser().catch((error: unknown) => showError(isSessionEnd(error) ? error : transportError(error)));
  });
  useEffect(() => {
    if (hasLoaded) reload();
  }, [hasLoaded]);
}

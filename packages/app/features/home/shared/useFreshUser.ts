import { useEffect, useEffectEvent } from 'react';
import { isSessionEnd } from '~/core/auth/sessionCheck';
import { useAuth } from '~/core/auth/useAuth';
import { useMessage } from '~/core/messages/useMessage';
import { transportError } from '~/data/client/OperationError';

/** Reads the signed-in user again whenever a home has loaded: name and picture may have changed on another device. */
export function useFreshUser(hasLoaded: boolean) {
  const { user, reloadUser } = useAuth();
  const { showError } = useMessage();
  const reload = useEffectEvent(() => {
    // The service's own words for an outage aren't meant for people.
    if (user) reloadUser().catch((error: unknown) => showError(isSessionEnd(error) ? error : transportError(error)));
  });
  useEffect(() => {
    if (hasLoaded) reload();
  }, [hasLoaded]);
}

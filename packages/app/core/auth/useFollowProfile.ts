import { transportError } from '~/data/client/OperationError';
import { retryUntilAnswered } from '~/data/client/retryUntilAnswered';
import { useAuth } from './useAuth';

/**
 * To be called once a profile is saved. Some screens show the identity service's copy of name and picture, which is read
 * until the service answers.
 */
export function useFollowProfile() {
  const { reloadUser } = useAuth();
  const reload = () => reloadUser().catch((error: unknown) => Promise.reject(transportError(error)));
  return () => reload().catch(() => void retryUntilAnswered(reload));
}

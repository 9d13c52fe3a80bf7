import { transportError } from '~/data/client/OperationError';
import { retryUntilAnswered } from '~/data/client/retryUntilAnswered';
import { useAuth } from './useAuth';

/**
 * Returns a function that reloads the signed-in user after a profile was saved, and retries until the service answers: some
 * screens show the service's copy of name and avatar.
 */
export function useReloadUser() {
  const { reloadUser } = useAuth();
  const reload = () => reloadUser().catch((error: unknown) => Promise.reject(transportError(error)));
  return () => reload().catch(() => void retryUntilAnswered(reload));
}

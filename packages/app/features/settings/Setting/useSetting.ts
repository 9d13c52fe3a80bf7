/*
 * Gives the settings menu its sign-out action, run through useAsyncAction, with a failure shown as
 * a message.
 */
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useSignOut } from '~/features/accounts/shared/useSignOut';

export function useSetting() {
  const { showError } = useMessage();
  const [signOut] = useAsyncAction(useSignOut());

  return {
    state: {},
    actions: { onLogout: () => signOut(undefined).catch(showError) },
  };
}

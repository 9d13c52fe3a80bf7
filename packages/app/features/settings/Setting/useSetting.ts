import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useSignOut } from '~/features/accounts/shared/useSignOut';

export function useSetting() {
  const { showError } = useMessage();
  const [signOut] = useOneAtATime(useSignOut());

  return {
    state: {},
    actions: { onLogout: () => signOut(undefined).catch(showError) },
  };
}

import { useUserChange } from '../auth/useUserChange';
import { useLoginModal } from './useLoginModal';

/** Asks a guest to log in as soon as the screen opens, which they can look at all the same. */
export function usePromptLoginOnOpen() {
  const { showModal } = useLoginModal();
  useUserChange(({ user }) => {
    if (!user) showModal();
  });
}

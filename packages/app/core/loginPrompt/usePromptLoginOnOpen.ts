import { useUserChange } from '../auth/useUserChange';
import { useLoginModal } from './useLoginModal';

/** Shows guests the login prompt when the screen opens. They can close it and still see the screen. */
export function usePromptLoginOnOpen() {
  const { showModal } = useLoginModal();
  useUserChange(({ user }) => {
    if (!user) showModal();
  });
}

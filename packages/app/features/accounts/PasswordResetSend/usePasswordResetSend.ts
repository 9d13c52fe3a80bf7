/*
 * Turns the form's values into a single call of sendPasswordResetEmail and returns its promise.
 */
import { useAuth } from '~/core/auth/useAuth';

export function usePasswordResetSend() {
  const { sendPasswordResetEmail } = useAuth();

  return {
    state: {},
    actions: { onSubmitPasswordResetSend: ({ email }: { email: string }) => sendPasswordResetEmail(email) },
  };
}

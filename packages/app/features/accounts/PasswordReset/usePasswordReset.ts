/*
 * Sets the new password with the code from the reset mail, and signs in again if the mail belongs
 * to the current user.
 */
import { authError } from '~/core/auth/authError';
import { useAuth } from '~/core/auth/useAuth';
import { usePasswordResetCode } from './usePasswordResetCode';

export function usePasswordReset() {
  const { user, confirmPasswordReset, loginWithEmail } = useAuth();
  const { email, loading, requireCode } = usePasswordResetCode();

  async function onSubmitPasswordReset({ password }: { password: string }) {
    // Gives an empty string when the address bar holds no code, and rejects when a repeated check
    // fails.
    const code = await requireCode();
    if (!code) throw authError('auth/invalid-action-code');
    await confirmPasswordReset(code, password);
    // A new password ends the account's sessions, and so this one, too.
    if (user?.email === email) await loginWithEmail(email, password).catch(() => undefined);
  }

  return { state: { email, loading }, actions: { onSubmitPasswordReset } };
}

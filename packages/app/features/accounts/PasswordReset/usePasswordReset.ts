import { authFailure } from '~/core/auth/authFailure';
import { useAuth } from '~/core/auth/useAuth';
import { usePasswordResetCode } from './usePasswordResetCode';

export function usePasswordReset() {
  const { confirmPasswordReset } = useAuth();
  const { email, loading, requireCode } = usePasswordResetCode();

  async function onSubmitPasswordReset({ password }: { password: string }) {
    const code = await requireCode();
    if (!code) throw authFailure('auth/invalid-action-code');
    await confirmPasswordReset(code, password);
  }

  return { state: { email, loading }, actions: { onSubmitPasswordReset } };
}

import { useRef } from 'react';
import { useAuth } from '~/core/auth/useAuth';

interface NewAccount {
  email: string;
  password: string;
  /** The checks that must pass before the account is created. */
  verify: () => Promise<unknown>;
  make: () => Promise<unknown>;
}

/** Whether the service has answered that no account has this address and password. A lost connection isn't such an answer. */
const isAccountMissing = (error: unknown) =>
  ['auth/user-not-found', 'auth/wrong-password', 'auth/invalid-credential'].includes((error as { code?: string }).code ?? '');

/**
 * Creates an account and signs in. Another try signs in first, since an earlier one whose answer got lost may have created
 * the account.
 */
export function useNewSignIn() {
  const { loginWithEmail } = useAuth();
  const mayExist = useRef(false);

  async function signInIfCreated(email: string, password: string) {
    if (!mayExist.current) return false;
    try {
      await loginWithEmail(email, password);
      return true;
    } catch (error) {
      if (isAccountMissing(error)) return false;
      throw error;
    }
  }

  return async function createAndSignIn({ email, password, verify, make }: NewAccount) {
    if (await signInIfCreated(email, password)) return;
    await verify();
    try {
      mayExist.current = true;
      await make();
    } catch (error) {
      // Browsers send a request again when its connection breaks; the second one finds the address taken, by the first.
      if (await signInIfCreated(email, password).catch(() => false)) return;
      throw error;
    }
    await loginWithEmail(email, password);
  };
}

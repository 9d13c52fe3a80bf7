import { useRef } from 'react';
import { useAuth } from '~/core/auth/useAuth';

interface NewAccount {
  email: string;
  password: string;
  /** The checks that must pass before the account is made. */
  verify: () => Promise<unknown>;
  make: () => Promise<unknown>;
}

/** The service has looked and knows no such account; a lost connection says nothing of the kind. */
const meansNoAccount = (error: unknown) =>
  ['auth/user-not-found', 'auth/wrong-password', 'auth/invalid-credential'].includes((error as { code?: string }).code ?? '');

/**
 * Makes an account and signs in. Another try first signs in to the account that an earlier one may have made, its
 * answer lost.
 */
export function useNewSignIn() {
  const { loginWithEmail } = useAuth();
  const mayExist = useRef(false);

  async function signInIfMade(email: string, password: string) {
    if (!mayExist.current) return false;
    try {
      await loginWithEmail(email, password);
      return true;
    } catch (error) {
      if (meansNoAccount(error)) return false;
      throw error;
    }
  }

  return async function enter({ email, password, verify, make }: NewAccount) {
    if (await signInIfMade(email, password)) return;
    await verify();
    try {
      mayExist.current = true;
      await make();
    } catch (error) {
      // Browsers send a request again when its connection breaks; the second one finds the address taken, by the first.
      if (await signInIfMade(email, password).catch(() => false)) return;
      throw error;
    }
    await loginWithEmail(email, password);
  };
}

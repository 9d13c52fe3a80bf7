import { useRef } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { useMutation } from '~/data/client/useMutation';
import { VerifyCodeDocument } from '~/data/documents/VerifyCode.generated';
import { useTranslator } from '~/locales/useTranslator';
import { SignupAsUserDocument } from './SignUp.generated';

export interface SignUpValues {
  displayName: string;
  email: string;
  password: string;
}

/** The service has looked and knows no such account; a lost connection says nothing of the kind. */
const meansNoAccount = (error: unknown) =>
  ['auth/user-not-found', 'auth/wrong-password', 'auth/invalid-credential'].includes((error as { code?: string }).code ?? '');

/** Makes the account with the mailed code and signs in. A try whose end got lost is finished, not begun again. */
export function useNewAccount() {
  const { loginWithEmail } = useAuth();
  const { t } = useTranslator('mailAuth');
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const [signupAsUser] = useMutation(SignupAsUserDocument);
  const mayExist = useRef(false);

  async function signInIfMade({ email, password }: SignUpValues) {
    if (!mayExist.current) return false;
    try {
      await loginWithEmail(email, password);
      return true;
    } catch (error) {
      if (meansNoAccount(error)) return false;
      throw error;
    }
  }

  return async function enterNewAccount(values: SignUpValues, code: string) {
    if (await signInIfMade(values)) return;
    const { data } = await verifyCode({ variables: { email: values.email, code } });
    if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
    try {
      mayExist.current = true;
      await signupAsUser({ variables: { inputs: values } });
    } catch (error) {
      // Browsers send a request again when its connection breaks; the second one finds the address taken, by the first.
      if (await signInIfMade(values).catch(() => false)) return;
      throw error;
    }
    await loginWithEmail(values.email, values.password);
  };
}

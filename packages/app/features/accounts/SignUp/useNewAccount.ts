import { useRef } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useAuth } from '~/core/auth/useAuth';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { OperationError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { VerifyCodeDocument } from '~/data/documents/VerifyCode.generated';
import { useTranslator } from '~/locales/useTranslator';
import { SignupAsUserDocument } from './SignUp.generated';

const { applicationKey } = EnvironmentConfig;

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
  const { analytics } = useAnalytics();
  const { t } = useTranslator('mailAuth');
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const [signupAsUser] = useMutation(SignupAsUserDocument);
  const mayExist = useRef(false);

  async function signInAgain({ email, password }: SignUpValues) {
    if (!mayExist.current) return false;
    try {
      await loginWithEmail(email, password);
      return true;
    } catch (error) {
      if (meansNoAccount(error)) return false;
      throw error;
    }
  }

  async function createAccount(inputs: SignUpValues, code: string) {
    const { data } = await verifyCode({ variables: { email: inputs.email, code } });
    if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
    try {
      mayExist.current = true;
      await signupAsUser({ variables: { inputs } });
    } catch (error) {
      if (error instanceof OperationError && error.graphQLErrors.length > 0) mayExist.current = false;
      throw error;
    }
  }

  return async function enterNewAccount(values: SignUpValues, code: string) {
    const entered = await signInAgain(values);
    if (!entered) await createAccount(values, code);
    analytics?.track('register', { loginMethod: 'email', applicationKey });
    if (!entered) await loginWithEmail(values.email, values.password);
  };
}

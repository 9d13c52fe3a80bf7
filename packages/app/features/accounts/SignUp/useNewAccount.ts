/*
 * Builds a function that takes the form values and the mailed code, and hands createAndSignIn the
 * credentials with two callbacks: one checks the code, the other creates the account. Neither
 * request is sent until createAndSignIn calls it.
 */
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import { useNewSignIn } from '../shared/useNewSignIn';
import { VerifyCodeDocument } from '../shared/VerifyCode.generated';
import { SignupAsUserDocument } from './SignUp.generated';

export interface SignUpValues {
  displayName: string;
  email: string;
  password: string;
}

/** Creates the account with the mailed code and signs in. */
export function useNewAccount() {
  const { t } = useTranslator('mailAuth');
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const [signupAsUser] = useMutation(SignupAsUserDocument);
  const createAndSignIn = useNewSignIn();

  return function createAccount(values: SignUpValues, code: string) {
    const { email, password } = values;
    return createAndSignIn({
      email,
      password,
      async verify() {
        const { data } = await verifyCode({ variables: { email, code } });
        // A missing verifyCode result counts as a failure just like `verified: false`; throwing is
        // how the callback reports it.
        if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
      },
      make: () => signupAsUser({ variables: { inputs: values } }),
    });
  };
}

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

/** Makes the account with the mailed code and signs in. */
export function useNewAccount() {
  const { t } = useTranslator('mailAuth');
  const [verifyCode] = useMutation(VerifyCodeDocument);
  const [signupAsUser] = useMutation(SignupAsUserDocument);
  const enter = useNewSignIn();

  return function enterNewAccount(values: SignUpValues, code: string) {
    const { email, password } = values;
    return enter({
      email,
      password,
      async verify() {
        const { data } = await verifyCode({ variables: { email, code } });
        if (!data.verifyCode?.verified) throw new Error(t('verifyFailed'));
      },
      make: () => signupAsUser({ variables: { inputs: values } }),
    });
  };
}

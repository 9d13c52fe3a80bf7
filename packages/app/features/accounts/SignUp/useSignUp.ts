import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useAuth } from '~/core/auth/useAuth';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getBrowserName } from '~/core/device/getBrowserName';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { homePath, useRouter } from '~/core/router/useRouter';
import {
  getInputSignUp,
  getRedirectAfterLogin,
  removeInputSignUp,
  setInputSignUp,
  setRedirectAfterLogin,
} from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useNewSignIn } from '../shared/useNewSignIn';
import { type SocialLoginMethod, useSocialAccounts } from '../shared/useSocialAccounts';
import { useVerificationCode } from '../shared/useVerificationCode';
import { SignupAsUserDocument } from './SignUp.generated';

export interface SignUpValues {
  displayName: string;
  email: string;
  password: string;
}

const { applicationKey, modules } = EnvironmentConfig;
/** Whether the first step was taken since the page was loaded. */
let hasSubmitted = false;

/** Signing up, in two steps on one URL: the fan's name, e-mail address and password, then the mailed code. */
export function useSignUp() {
  const { getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const signInSocially = useSocialAccounts();
  const createAndSignIn = useNewSignIn();
  const { sendCode, verify, resendCode, resending } = useVerificationCode();
  const [signupAsUser] = useMutation(SignupAsUserDocument);
  const redirectUri = safeRedirectTarget(router.query.redirectUri);
  // Kept for the second step. A reload loses them: the password must not be stored on the device.
  const [accepted, setAccepted] = useState<SignUpValues>({ displayName: '', email: '', password: '' });

  async function signUp(values: SignUpValues) {
    analytics?.track('click_register', { loginMethod: 'email', applicationKey });
    try {
      // After a reload the mailed code still counts, and another mail would end it. Who tries again on the same page got no mail.
      if (hasSubmitted || (await getInputSignUp())?.email !== values.email) {
        await sendCode(values.email);
        await setInputSignUp(values);
      }
      hasSubmitted = true;
      setAccepted(values);
    } catch (error) {
      analytics?.track('error_register', { loginMethod: 'email', error: (error as Error).message, applicationKey });
      throw error;
    }
  }

  /** Resolves with the path that the fan came from, if there is one. */
  async function verifyAccount({ code }: { code: string }) {
    const stored = safeRedirectTarget((await getRedirectAfterLogin()).value);
    const { email, password } = accepted;
    await createAndSignIn({
      email,
      password,
      verify: () => verify(email, code),
      make: () => signupAsUser({ variables: { inputs: accepted } }),
    });
    await removeInputSignUp();
    analytics?.track('register', { loginMethod: 'email', applicationKey });
    await getUserClaims();
    if (redirectUri) await setRedirectAfterLogin(redirectUri);
    return redirectUri ?? stored;
  }

  const [signUpSocially, loading] = useAsyncAction(async (loginMethod: SocialLoginMethod) => {
    analytics?.track('click_register', { loginMethod, applicationKey });
    try {
      const hasEmail = await signInSocially(loginMethod);
      analytics?.track('register', { loginMethod, applicationKey });
      if (redirectUri) await setRedirectAfterLogin(redirectUri);
      const stored = safeRedirectTarget((await getRedirectAfterLogin()).value);
      // Only the home asks fans without an e-mail address for one.
      if (!hasEmail) router.replace(homePath);
      else if (modules.tutorial) router.replace(routerPages.Tutorial);
      else router.returnTo(stored ?? homePath);
    } catch (error) {
      analytics?.track('error_register', { loginMethod, applicationKey });
      showError(error, { browserName: getBrowserName() });
    }
  });

  return {
    state: { email: accepted.email, verifyEmailSending: resending, loading, redirectUri },
    actions: {
      signUp,
      signUpWithApple: () => signUpSocially('apple.com'),
      signUpWithTwitter: () => signUpSocially('twitter.com'),
      verifyAccount,
      resendVerifyMail: () => resendCode(accepted.email),
    },
  };
}

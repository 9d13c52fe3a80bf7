import { useRef } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useAuth } from '~/core/auth/useAuth';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getBrowserName } from '~/core/device/getBrowserName';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { useRouter } from '~/core/router/useRouter';
import { getRedirectAfterLogin, setRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import { SendVerificationEmailDocument } from '../shared/SendVerificationEmail.generated';
import { useHomePath } from '../shared/useHomePath';
import { type SocialLoginMethod, useSocialAccounts } from '../shared/useSocialAccounts';
import { type SignUpValues, useNewAccount } from './useNewAccount';

const { applicationKey, modules } = EnvironmentConfig;

/** Signing up, in two steps on one URL: the fan's name, e-mail address and password, then the mailed code. */
export function useSignUp() {
  const { getUserClaims } = useAuth();
  const { router, routerPages } = useRouter();
  const homePath = useHomePath();
  const { showError, showMessage } = useMessage();
  const { analytics } = useAnalytics();
  const { t } = useTranslator('mailAuth');
  const signInSocially = useSocialAccounts();
  const createAccount = useNewAccount();
  const [sendVerificationEmail] = useMutation(SendVerificationEmailDocument);
  const redirectUri = safeRedirectTarget(router.query.redirectUri);
  // Between the steps these are only in memory, since there is a password among them.
  const accepted = useRef<SignUpValues>({ displayName: '', email: '', password: '' });

  async function signUp(values: SignUpValues) {
    analytics?.track('click_register', { loginMethod: 'email', applicationKey });
    try {
      await sendVerificationEmail({ variables: { email: values.email } });
      accepted.current = values;
    } catch (error) {
      analytics?.track('error_register', { loginMethod: 'email', error: (error as Error).message, applicationKey });
      throw error;
    }
  }

  /** Resolves with the path that the fan came from, if there is one. */
  async function verifyAccount({ code }: { code: string }) {
    const stored = safeRedirectTarget((await getRedirectAfterLogin()).value);
    await createAccount(accepted.current, code);
    analytics?.track('register', { loginMethod: 'email', applicationKey });
    await getUserClaims();
    if (redirectUri) await setRedirectAfterLogin(redirectUri);
    return redirectUri ?? stored;
  }

  const [resendVerifyMail, verifyEmailSending] = useAsyncAction(async () => {
    try {
      await sendVerificationEmail({ variables: { email: accepted.current.email } });
      showMessage(t('resended'));
    } catch (error) {
      showError(error);
    }
  });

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
    state: { verifyEmailSending, loading, redirectUri },
    actions: {
      signUp,
      signUpWithApple: () => signUpSocially('apple.com'),
      signUpWithTwitter: () => signUpSocially('twitter.com'),
      verifyAccount,
      resendVerifyMail,
    },
  };
}

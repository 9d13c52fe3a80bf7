import { useAnalytics } from '~/core/analytics/useAnalytics';
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useAuth } from '~/core/auth/useAuth';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getBrowserName } from '~/core/device/getBrowserName';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { safeRedirectTarget } from '~/core/router/redirectTarget';
import { homePath, useRouter } from '~/core/router/useRouter';
import { getRedirectAfterLogin, setRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { lazyQuery } from '~/data/client/lazyClient';
import { type SocialLoginMethod, useSocialAccounts } from '../shared/useSocialAccounts';
import { LoginDocument } from './Login.generated';

const { applicationKey } = EnvironmentConfig;

export interface LoginValues {
  email: string;
  password: string;
}

/**
 * Only guests may see this screen, so the route guard replaces it as soon as somebody is signed in. The functions here
 * run on, and the page that they open last is the one that stays.
 */
export function useLogin() {
  const { loginWithEmail, getUserClaims } = useAuth();
  const signInSocially = useSocialAccounts();
  const { router, routerPages } = useRouter();
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const redirectUri = safeRedirectTarget(router.query.redirectUri);

  async function onLoginWithEmail({ email, password }: LoginValues) {
    analytics?.track('click_login', { loginMethod: 'email', applicationKey });
    try {
      await loginWithEmail(email, password, () => lazyQuery(LoginDocument, {}));
    } catch (error) {
      analytics?.track('error_login', { loginMethod: 'email', error: (error as { code?: string }).code, applicationKey });
      throw error;
    }
    const claims = await getUserClaims();
    if (isTenantArtist(claims)) await setRedirectAfterLogin(redirectUri ?? routerPages.ConsoleDashboard);
  }

  const [onSocialLogin, loading] = useAsyncAction(async (loginMethod: SocialLoginMethod) => {
    try {
      const hasEmail = await signInSocially(loginMethod);
      analytics?.track('click_login', { loginMethod, applicationKey });
      // Always opens a page: otherwise the guard may open the one that the last user of this phone wanted to see.
      const wanted = redirectUri ?? safeRedirectTarget((await getRedirectAfterLogin()).value);
      router.returnTo((hasEmail && wanted) || homePath);
    } catch (error) {
      analytics?.track('error_login', { loginMethod, applicationKey });
      showError(error, { browserName: getBrowserName() });
    }
  });

  return {
    state: { loading, redirectUri },
    actions: {
      onLoginWithEmail,
      onLoginWithApple: () => onSocialLogin('apple.com'),
      onLoginWithTwitter: () => onSocialLogin('twitter.com'),
    },
  };
}

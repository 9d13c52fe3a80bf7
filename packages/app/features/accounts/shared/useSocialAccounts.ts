import { useEffect } from 'react';
import { keepTwitterToken } from '~/core/auth/keepTwitterToken';
import { useAuth } from '~/core/auth/useAuth';
import { preloadClient } from '~/data/client/lazyClient';

export type SocialLoginMethod = 'apple.com' | 'twitter.com';

/** Signs in, or up, with an account of another service. */
export function useSocialAccounts() {
  const { signInWithApple, signInWithTwitter, getUserClaims } = useAuth();
  // Most ways to sign in end with a call to the API, whose client loads meanwhile.
  useEffect(preloadClient, []);

  async function signInAndKeepToken() {
    const result = await signInWithTwitter();
    keepTwitterToken(result);
    return Boolean(result.user.email);
  }

  /** Resolves to false when the account has no e-mail address yet: the fan must then go to the home, which alone asks for one. */
  return async function signInSocially(loginMethod: SocialLoginMethod) {
    const hasEmail = loginMethod === 'apple.com' ? await signInWithApple().then(() => true) : await signInAndKeepToken();
    await getUserClaims();
    return hasEmail;
  };
}

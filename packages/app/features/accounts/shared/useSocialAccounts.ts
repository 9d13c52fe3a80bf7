import { useEffect } from 'react';
import { useAuth } from '~/core/auth/useAuth';
import { setCredential } from '~/core/storage/deviceStorage';
import { mutateLate, preloadClient } from '~/data/client/lazyClient';
import { SaveOauthTokenDocument } from '~/data/documents/saveOauthToken.generated';

export type SocialLoginMethod = 'apple.com' | 'twitter.com';

/** Signs in, or up, with an account of another service. */
export function useSocialAccounts() {
  const { signInWithApple, signInWithTwitter, getUserClaims } = useAuth();
  // Most ways to sign in end with a call to the API, whose client loads meanwhile.
  useEffect(preloadClient, []);

  async function enterWithTwitter() {
    const { user, credential } = await signInWithTwitter();
    const { oauthToken = '', oauthTokenSecret = '' } = credential ?? {};
    const token = { providerId: 'twitter', oauthToken, oauthTokenSecret } as const;
    // The server takes the token only from accounts with an address; until there is one, the device keeps it.
    const saved = user.email ? mutateLate(SaveOauthTokenDocument, { inputs: token }) : setCredential(token);
    saved.catch(() => undefined);
    return Boolean(user.email);
  }

  /** Resolves to false when the account has no e-mail address yet: the fan must then go to the home, which alone asks for one. */
  return async function enter(loginMethod: SocialLoginMethod) {
    const hasAddress = loginMethod === 'apple.com' ? await signInWithApple().then(() => true) : await enterWithTwitter();
    await getUserClaims();
    return hasAddress;
  };
}

import { getAdditionalUserInfo, getRedirectResult, TwitterAuthProvider } from 'firebase/auth';
import { getFirebaseAuth } from './firebaseApp';
import { toAuthUser } from './toAuthUser';
import type { SocialRedirectResult } from './types';

interface TwitterProfile {
  screen_name?: string;
  name?: string;
  description?: string;
  profile_image_url_https?: string;
}

/** The result of a social sign-in by redirect; null when there was none. */
export async function readRedirectResult(): Promise<SocialRedirectResult | null> {
  const result = await getRedirectResult(getFirebaseAuth());
  if (!result?.user) return null;
  const user = toAuthUser(result.user);
  const info = getAdditionalUserInfo(result);

  if (result.providerId === 'twitter.com') {
    const credential = TwitterAuthProvider.credentialFromResult(result);
    if (!credential) throw new Error('authenticationFailed');
    const profile = (info?.profile ?? {}) as TwitterProfile;
    return {
      providerId: 'twitter',
      user,
      credential: { oauthToken: credential.accessToken, oauthTokenSecret: credential.secret },
      additionalUserInfo: info?.isNewUser
        ? {
            accountId: profile.screen_name?.toLowerCase() ?? '',
            displayName: profile.name ?? '',
            introduction: profile.description ?? '',
            profileUrl: profile.profile_image_url_https ?? '',
          }
        : null,
    };
  }

  if (result.providerId === 'apple.com') {
    if (!info?.isNewUser) return null;
    // Apple gives no name that could be the account's, so it gets the end of the user's id, which the user can change.
    const accountId = user.uid.toLowerCase().slice(20);
    return {
      providerId: 'apple',
      user,
      credential: null,
      additionalUserInfo: { accountId, displayName: user.displayName || accountId, introduction: '', profileUrl: '' },
    };
  }

  throw new Error('no provider.');
}

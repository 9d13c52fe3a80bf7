import {
  type AuthProvider,
  getAdditionalUserInfo,
  OAuthProvider,
  reauthenticateWithCredential,
  reauthenticateWithPopup,
  signInWithCredential,
  signInWithPopup,
  TwitterAuthProvider,
  type User,
  type UserCredential,
} from 'firebase/auth';
import { getPlatform } from '../device/platform';
import { getFirebaseAuth } from './firebaseApp';
import { sheets } from './sheets';
import { toAuthUser } from './toAuthUser';
import type { SocialSignInResult } from './types';

const isBrowser = () => getPlatform() === 'web';

async function askApple() {
  const scopes = getPlatform() === 'ios' ? ['email', 'name'] : undefined;
  const { credential } = await sheets.signInWithApple({ skipNativeAuth: true, scopes });
  return new OAuthProvider('apple.com').credential({ idToken: credential?.idToken, rawNonce: credential?.nonce });
}

async function askTwitter() {
  const { credential, additionalUserInfo } = await sheets.signInWithTwitter({ skipNativeAuth: false });
  return {
    credential: TwitterAuthProvider.credential(credential?.accessToken ?? '', credential?.secret ?? ''),
    profile: additionalUserInfo?.profile,
  };
}

export async function signInWithApple(): Promise<User> {
  const auth = getFirebaseAuth();
  const { user } = isBrowser()
    ? await signInWithPopup(auth, new OAuthProvider('apple.com'))
    : await signInWithCredential(auth, await askApple());
  return user;
}

async function signInAtTwitter() {
  const auth = getFirebaseAuth();
  if (isBrowser()) {
    // The pop-up has signed in already; the same credential would be refused a second time.
    const result = await signInWithPopup(auth, new TwitterAuthProvider());
    return {
      user: result.user,
      credential: TwitterAuthProvider.credentialFromResult(result),
      profile: getAdditionalUserInfo(result)?.profile,
    };
  }
  const { credential, profile } = await askTwitter();
  const { user } = await signInWithCredential(auth, credential);
  return { user, credential, profile };
}

/** The provider's profile may have a newer name and address than the account. */
export async function signInWithTwitter(): Promise<SocialSignInResult> {
  const { user, credential, profile } = await signInAtTwitter();
  const { name, email } = (profile ?? {}) as { name?: string; email?: string };
  return {
    providerId: 'twitter',
    user: {
      ...toAuthUser(user),
      displayName: user.displayName || name || '',
      // The account's own address comes first: the fan may have changed it.
      email: user.email ?? email ?? null,
      // Without this suffix the address is that of the picture in full size.
      avatarUrl: user.photoURL?.replace('_normal', '') ?? '',
    },
    credential: { oauthToken: credential?.accessToken, oauthTokenSecret: credential?.secret },
  };
}

/** Before an account gets its first password, the user shows once more that the social account is theirs. */
export async function reauthenticateSocially(user: User) {
  const linked = user.providerData.map(({ providerId }) => providerId);
  if (linked.includes('twitter.com')) {
    await reauthenticate(user, new TwitterAuthProvider(), async () => (await askTwitter()).credential);
  } else if (linked.includes('apple.com')) {
    await reauthenticate(user, new OAuthProvider('apple.com'), askApple);
  }
}

function reauthenticate(user: User, provider: AuthProvider, ask: typeof askApple): Promise<UserCredential> {
  return isBrowser()
    ? reauthenticateWithPopup(user, provider)
    : ask().then((credential) => reauthenticateWithCredential(user, credential));
}

import {
  type AuthProvider,
  getAdditionalUserInfo,
  OAuthProvider,
  reauthenticateWithCredential,
  reauthenticateWithPopup,
  signInWithCredential,
  signInWithPopup,
  signInWithRedirect,
  TwitterAuthProvider,
  type User,
  type UserCredential,
} from 'firebase/auth';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getBrowserName } from '../device/getBrowserName';
import { getPlatform } from '../device/platform';
import { authError } from './authError';
import { getFirebaseAuth } from './firebaseApp';
import { nativeAuth } from './nativeAuth';
import { toAuthUser } from './toAuthUser';
import type { SocialSignInResult } from './types';

const isBrowser = () => getPlatform() === 'web';

/**
 * Other programs' web views show every page in their one window, and Android's claims to have opened a second. They are known by
 * having no browser's name; a page installed on an iPhone has none, either, but opens windows.
 */
const hasOneWindow = () => getBrowserName() === null && !(navigator as { standalone?: boolean }).standalone;

/** The fan reads that the page has to be opened in a browser. */
const noWindow = () => authError('auth/popup-blocked');

/**
 * Ends when the user comes back to this page by Back and the browser had kept it as it was. The SDK's own promise never ends
 * once it has led elsewhere.
 */
export const whenRestored = () =>
  new Promise<void>((resolve) => {
    window.addEventListener('pageshow', function hear({ persisted }) {
      if (!persisted) return;
      window.removeEventListener('pageshow', hear);
      resolve();
    });
  });

/** Asks in a second window. Where there is none, the page itself leaves, and the next start finishes the sign-in. */
async function signInInBrowser(provider: AuthProvider) {
  const auth = getFirebaseAuth();
  if (!hasOneWindow()) return signInWithPopup(auth, provider);
  // From another host browsers keep the answer back.
  if (EnvironmentConfig.firebase.authDomain !== window.location.hostname) throw noWindow();
  await Promise.race([signInWithRedirect(auth, provider), whenRestored()]);
  throw authError('auth/popup-closed-by-user');
}

/** A sheet that was closed reads as a browser's window. iPhones tell it of Apple's by a number in the message alone. */
function tellClosing(error: { code?: string; message?: string }): never {
  const isClosed = error.code === 'auth/web-context-canceled' || /AuthorizationError\D*1001/.test(error.message ?? '');
  throw isClosed ? authError('auth/popup-closed-by-user') : error;
}

async function askApple() {
  const scopes = getPlatform() === 'ios' ? ['email', 'name'] : undefined;
  const { credential } = await nativeAuth.signInWithApple({ skipNativeAuth: true, scopes }).catch(tellClosing);
  return new OAuthProvider('apple.com').credential({ idToken: credential?.idToken, rawNonce: credential?.nonce });
}

async function askTwitter() {
  const { credential, additionalUserInfo } = await nativeAuth.signInWithTwitter({ skipNativeAuth: false }).catch(tellClosing);
  return {
    credential: TwitterAuthProvider.credential(credential?.accessToken ?? '', credential?.secret ?? ''),
    profile: additionalUserInfo?.profile,
  };
}

export async function signInWithApple(): Promise<User> {
  const auth = getFirebaseAuth();
  const { user } = isBrowser()
    ? await signInInBrowser(new OAuthProvider('apple.com'))
    : await signInWithCredential(auth, await askApple());
  return user;
}

async function signInAtTwitter() {
  if (isBrowser()) {
    // The pop-up has signed in already; the same credential would be refused a second time.
    const result = await signInInBrowser(new TwitterAuthProvider());
    return {
      user: result.user,
      credential: TwitterAuthProvider.credentialFromResult(result),
      profile: getAdditionalUserInfo(result)?.profile,
    };
  }
  const { credential, profile } = await askTwitter();
  const { user } = await signInWithCredential(getFirebaseAuth(), credential);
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

async function reauthenticate(user: User, provider: AuthProvider, ask: typeof askApple): Promise<UserCredential> {
  if (!isBrowser()) return reauthenticateWithCredential(user, await ask());
  // What was to follow would be forgotten if the page left.
  if (hasOneWindow()) throw noWindow();
  return reauthenticateWithPopup(user, provider);
}

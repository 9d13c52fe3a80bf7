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
import { i18n } from '~/locales/i18n';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getBrowserName } from '../device/getBrowserName';
import { getPlatform } from '../device/platform';
import { messageRef } from '../messages/messageRef';
import { routeTable } from '../router/routeTable';
import { authError } from './authError';
import { getFirebaseAuth } from './firebaseApp';
import { nativeAuth } from './nativeAuth';
import { toAuthUser } from './toAuthUser';
import type { SocialSignInResult } from './types';

const isBrowser = () => getPlatform() === 'web';

/**
 * Whether this is another application's web view, which opens no pop-ups (on Android it only claims to). It is recognised by
 * having no browser's name; a page installed on an iPhone has none either, but opens pop-ups.
 */
const lacksPopups = () => getBrowserName() === null && !(navigator as { standalone?: boolean }).standalone;

/** The user is told to open the page in a browser. */
const popupBlocked = () => authError('auth/popup-blocked');

/** Resolves when the page is restored from the back/forward cache: the user has come back from a redirect. */
export const waitForPageRestore = () =>
  new Promise<void>((resolve) => {
    window.addEventListener('pageshow', function onPageShow({ persisted }) {
      if (!persisted) return;
      window.removeEventListener('pageshow', onPageShow);
      resolve();
    });
  });

/** Signs in by pop-up, or by redirect where there are no pop-ups. The next start then finishes the sign-in. */
async function signInInBrowser(provider: AuthProvider) {
  const auth = getFirebaseAuth();
  if (!lacksPopups()) return signInWithPopup(auth, provider);
  // Browsers block the result of a redirect over another host.
  if (EnvironmentConfig.firebase.authDomain !== window.location.hostname) throw popupBlocked();
  await Promise.race([signInWithRedirect(auth, provider), waitForPageRestore()]);
  throw authError('auth/popup-closed-by-user');
}

/** Tells a user on the login page that the sign-in made a new account: its empty pages look as if everything were lost. */
export function announceNewAccount(isNewUser = false) {
  if (!isNewUser || window.location.pathname !== routeTable.Login.path) return;
  messageRef.current?.showMessage(i18n.t('newAccount', { ns: 'login' }), 'info');
}

/** Gives a closed native sheet the error code of a closed pop-up. iPhones report Apple's only by a number in the message. */
function rethrowClosing(error: { code?: string; message?: string }): never {
  const isClosed = error.code === 'auth/web-context-canceled' || /AuthorizationError\D*1001/.test(error.message ?? '');
  throw isClosed ? authError('auth/popup-closed-by-user') : error;
}

async function openAppleSheet() {
  const scopes = getPlatform() === 'ios' ? ['email', 'name'] : undefined;
  const { credential } = await nativeAuth.signInWithApple({ skipNativeAuth: true, scopes }).catch(rethrowClosing);
  return new OAuthProvider('apple.com').credential({ idToken: credential?.idToken, rawNonce: credential?.nonce });
}

async function openTwitterSheet() {
  const { credential, additionalUserInfo } = await nativeAuth.signInWithTwitter({ skipNativeAuth: false }).catch(rethrowClosing);
  return {
    credential: TwitterAuthProvider.credential(credential?.accessToken ?? '', credential?.secret ?? ''),
    profile: additionalUserInfo?.profile,
    isNewUser: additionalUserInfo?.isNewUser,
  };
}

export async function signInWithApple(): Promise<User> {
  const auth = getFirebaseAuth();
  const result = isBrowser()
    ? await signInInBrowser(new OAuthProvider('apple.com'))
    : await signInWithCredential(auth, await openAppleSheet());
  announceNewAccount(getAdditionalUserInfo(result)?.isNewUser);
  return result.user;
}

async function signInAtTwitter() {
  if (isBrowser()) {
    // The pop-up has signed in already; the same credential would be refused a second time.
    const result = await signInInBrowser(new TwitterAuthProvider());
    return { user: result.user, credential: TwitterAuthProvider.credentialFromResult(result), ...getAdditionalUserInfo(result) };
  }
  const { credential, ...info } = await openTwitterSheet();
  const { user } = await signInWithCredential(getFirebaseAuth(), credential);
  return { user, credential, ...info };
}

/** Signs in with Twitter, whose profile fills in a missing name and e-mail address. */
export async function signInWithTwitter(): Promise<SocialSignInResult> {
  const { user, credential, profile, isNewUser } = await signInAtTwitter();
  announceNewAccount(isNewUser);
  const { name, email } = (profile ?? {}) as { name?: string; email?: string };
  return {
    providerId: 'twitter',
    user: {
      ...toAuthUser(user),
      displayName: user.displayName || name || '',
      // The account's own address comes first: the fan may have changed it.
      email: user.email ?? email ?? null,
      // Without this suffix the URL is that of the full-size image.
      avatarUrl: user.photoURL?.replace('_normal', '') ?? '',
    },
    credential: { oauthToken: credential?.accessToken, oauthTokenSecret: credential?.secret },
  };
}

/** Asks for another sign-in with Twitter or Apple, which the service requires before a new e-mail address or password. */
export async function reauthenticateSocially(user: User) {
  const linked = user.providerData.map(({ providerId }) => providerId);
  if (linked.includes('twitter.com')) {
    await reauthenticate(user, new TwitterAuthProvider(), async () => (await openTwitterSheet()).credential);
  } else if (linked.includes('apple.com')) {
    await reauthenticate(user, new OAuthProvider('apple.com'), openAppleSheet);
  }
}

async function reauthenticate(user: User, provider: AuthProvider, openSheet: typeof openAppleSheet): Promise<UserCredential> {
  if (!isBrowser()) return reauthenticateWithCredential(user, await openSheet());
  // A redirect would lose what was to follow.
  if (lacksPopups()) throw popupBlocked();
  return reauthenticateWithPopup(user, provider);
}

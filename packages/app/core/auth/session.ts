import type { User } from 'firebase/auth';
import { loadFirebase } from './loadFirebase';
import type { UserClaims } from './types';

const loadAuth = async () => (await loadFirebase()).getFirebaseAuth();

/** The signed-in user from the SDK, once it has read its storage. */
export async function getStoredUser(): Promise<User | null> {
  const auth = await loadAuth();
  await auth.authStateReady();
  return auth.currentUser;
}

/** Calls `onChange` with the signed-in user, at once and after every change, also in another tab. */
export function watchStoredUser(onChange: (user: User | null) => void) {
  let stop: (() => void) | undefined;
  let isStopped = false;
  loadAuth().then(
    (auth) => {
      if (!isStopped) stop = auth.onAuthStateChanged(onChange);
    },
    () => undefined, // without the SDK nobody is signed in
  );
  return () => {
    isStopped = true;
    stop?.();
  };
}

const toUserClaims = ({ orgs, supportChatToken }: Record<string, unknown>) => ({ orgs, supportChatToken }) as UserClaims;

/** Claims change only when the token is renewed. */
export async function readUserClaims(): Promise<UserClaims | null> {
  const { currentUser } = await loadAuth();
  const result = await currentUser?.getIdTokenResult();
  return result?.claims ? toUserClaims(result.claims) : null;
}

/** The claims of the stored token, even if it has expired: they need no network. */
export function readCachedClaims(user: User) {
  const { stsTokenManager } = user.toJSON() as { stsTokenManager: { accessToken: string } };
  const [, claims = ''] = stsTokenManager.accessToken.split('.');
  return toUserClaims(JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/'))));
}

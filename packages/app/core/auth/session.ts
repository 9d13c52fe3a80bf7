import type { User } from 'firebase/auth';
import { loadFirebase } from './loadFirebase';
import type { UserClaims } from './types';

const loadAuth = async () => (await loadFirebase()).getFirebaseAuth();

/** The signed-in user as the SDK holds it, once it has looked. */
export async function getStoredUser(): Promise<User | null> {
  const auth = await loadAuth();
  await auth.authStateReady();
  return auth.currentUser;
}

/** Tells who is signed in, at once and with every change, in another tab too. */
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

const toUserClaims = ({ orgs }: Record<string, unknown>): UserClaims => ({ orgs: orgs as UserClaims['orgs'] });

/** Claims change only when the token is renewed. */
export async function readUserClaims(): Promise<UserClaims | null> {
  const { currentUser } = await loadAuth();
  const result = await currentUser?.getIdTokenResult();
  return result?.claims ? toUserClaims(result.claims) : null;
}

/** The claims of the token that the SDK holds, expired or not: what needs no network. */
export function readCachedClaims(user: User) {
  const { stsTokenManager } = user.toJSON() as { stsTokenManager: { accessToken: string } };
  const [, claims = ''] = stsTokenManager.accessToken.split('.');
  return toUserClaims(JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/'))));
}

import type { User } from 'firebase/auth';
import { loadFirebase } from '../start/loadFirebase';
import { toAuthUser } from './toAuthUser';
import type { UserClaims } from './types';

/**
 * Error codes by which the service says that a session is over. Any other failure, such as a lost network, leaves the user
 * signed in.
 */
const sessionEnds = [
  'auth/user-disabled',
  'auth/user-not-found',
  'auth/user-token-expired',
  'auth/invalid-user-token',
  'auth/user-mismatch',
];

export const isSessionEnd = (error: unknown) => sessionEnds.includes((error as { code?: string } | null)?.code ?? '');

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

const minute = 60_000;
let look = { at: 0, isUnderWay: false, result: Promise.resolve() };

/**
 * Checks with the service that the session still holds, once a minute at most, while the user goes on. When the service has
 * closed the session, it ends here too.
 */
export function refreshInBackground(user: User, maxAge = minute): Promise<void> {
  if (!look.isUnderWay && Date.now() - look.at >= maxAge) {
    const begun = { at: Date.now(), isUnderWay: true, result: reload(user) };
    look = begun;
    begun.result
      .catch(() => {
        begun.at = 0;
      })
      .finally(() => {
        begun.isUnderWay = false;
      });
  }
  return look.result;
}

async function reload(user: User) {
  try {
    await user.reload();
  } catch (error) {
    const auth = await loadAuth();
    if (isSessionEnd(error) && auth.currentUser === user) await auth.signOut();
    throw error;
  }
}

/** The API has refused the user's token: a password changed elsewhere ends the sessions of all other devices. */
export async function checkSession() {
  const user = await getStoredUser();
  // A failed check says nothing about the session.
  if (user) await refreshInBackground(user, 0).catch(() => undefined);
}

/** The signed-in user, fresh from the service. */
export async function waitForAuthUser(): Promise<User | null> {
  const user = await getStoredUser();
  await user?.reload();
  return user;
}

export const getUser = async () => toAuthUser(await waitForAuthUser());

const toUserClaims = ({ orgs }: Record<string, unknown>): UserClaims => ({ orgs: orgs as UserClaims['orgs'] });

/** Claims change only when the token is renewed. */
export async function readUserClaims(): Promise<UserClaims | null> {
  const { currentUser } = await loadAuth();
  const result = await currentUser?.getIdTokenResult();
  return result?.claims ? toUserClaims(result.claims) : null;
}

/** The claims of the token that the SDK holds, expired or not: what needs no network. */
export function readHeldClaims(user: User): UserClaims {
  const { stsTokenManager } = user.toJSON() as { stsTokenManager: { accessToken: string } };
  const [, claims = ''] = stsTokenManager.accessToken.split('.');
  return toUserClaims(JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/'))));
}

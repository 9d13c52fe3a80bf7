import type { User } from 'firebase/auth';
import { getFirebaseAuth } from '../start/firebaseApp';
import { toAuthUser } from './toAuthUser';
import type { UserClaims } from './types';

/** The service's word that a session is over; any other failure says nothing about the user. */
const sessionEnds = [
  'auth/user-disabled',
  'auth/user-not-found',
  'auth/user-token-expired',
  'auth/invalid-user-token',
  'auth/user-mismatch',
];

export function isSessionEnd(error: unknown) {
  return sessionEnds.includes((error as { code?: string } | null)?.code ?? '');
}

/** The signed-in user as the SDK holds it, once it has looked. */
export async function getStoredUser(): Promise<User | null> {
  const auth = getFirebaseAuth();
  await auth.authStateReady();
  return auth.currentUser;
}

const minute = 60_000;
let reload: { at: number; done: Promise<void> } | undefined;

/**
 * Asks the service about the user, once a minute at most; to run beside what the user waits for.
 * When the service closes the session, the SDK's own ends with it.
 */
export function refreshBeside(user: User): Promise<void> {
  if (reload && Date.now() - reload.at < minute) return reload.done;
  const done = user.reload();
  reload = { at: Date.now(), done };
  done.catch(() => {
    reload = undefined;
  });
  return done;
}

/** The signed-in user, fresh from the service. */
export async function waitForAuthUser(): Promise<User | null> {
  const user = await getStoredUser();
  await user?.reload();
  return user;
}

export const getUser = async () => toAuthUser(await waitForAuthUser());

/** Claims change only when the token is renewed. */
export async function readUserClaims(): Promise<UserClaims | null> {
  const result = await getFirebaseAuth().currentUser?.getIdTokenResult();
  return result?.claims ? { orgs: result.claims.orgs as UserClaims['orgs'] } : null;
}

import { getAuth, type User } from 'firebase/auth';
import { toAuthUser } from './toAuthUser';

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

const minute = 60_000;
let look = { at: Number.NEGATIVE_INFINITY, isUnderWay: false, result: Promise.resolve() };

/**
 * Checks in the background whether the session is still valid, once a minute at most. If the service has ended it, the user is
 * signed out.
 */
export function refreshInBackground(user: User, maxAge = minute): Promise<void> {
  if (!look.isUnderWay && performance.now() - look.at >= maxAge) {
    // Counts after a failure too: the service may be in trouble.
    const begun = { at: performance.now(), isUnderWay: true, result: reload(user) };
    look = begun;
    const end = () => void (begun.isUnderWay = false);
    begun.result.then(end, end);
  }
  return look.result;
}

async function reload(user: User) {
  try {
    await user.reload();
  } catch (error) {
    const auth = getAuth();
    if (isSessionEnd(error) && auth.currentUser === user) await auth.signOut();
    throw error;
  }
}

/** Checks the session after the API has refused its token: a password changed elsewhere ends all other devices' sessions. */
export async function checkSession() {
  const { currentUser: user } = getAuth();
  // A failed check says nothing about the session.
  if (user) await refreshInBackground(user, 0).catch(() => undefined);
}

/** The signed-in user, fresh from the service. */
export async function waitForAuthUser(): Promise<User | null> {
  const auth = getAuth();
  await auth.authStateReady();
  await auth.currentUser?.reload();
  return auth.currentUser;
}

export const getUser = async () => toAuthUser(await waitForAuthUser());

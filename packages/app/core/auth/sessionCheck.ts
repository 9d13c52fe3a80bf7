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
 * Checks with the service that the session still holds, once a minute at most, while the user goes on. When the service has
 * closed the session, it ends here too.
 */
export function refreshInBackground(user: User, maxAge = minute): Promise<void> {
  if (!look.isUnderWay && performance.now() - look.at >= maxAge) {
    // After a failure too: the service may be in trouble.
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

/** The API has refused the user's token: a password changed elsewhere ends the sessions of all other devices. */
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

import { getAuth, type User } from 'firebase/auth';
import { toAuthUser } from './toAuthUser';

/**
 * Error codes by which Firebase says that a session is over. Any other failure, such as a lost network, leaves the user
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

/** In milliseconds. The service answers 1,000 requests a second, for all users together. */
const checkInterval = 600_000;
let lastCheck = { at: Number.NEGATIVE_INFINITY, isUnderWay: false, result: Promise.resolve() };

/**
 * Reloads the Firebase user in the background, once in ten minutes at most, and signs them out if Firebase has ended the session.
 */
export function reloadUserInBackground(user: User, maxAge = checkInterval): Promise<void> {
  if (!lastCheck.isUnderWay && performance.now() - lastCheck.at >= maxAge) {
    // A failed check starts the interval, too, so that Firebase isn't asked with each call while it is down.
    const check = { at: performance.now(), isUnderWay: true, result: reload(user) };
    lastCheck = check;
    const end = () => void (check.isUnderWay = false);
    check.result.then(end, end);
  }
  return lastCheck.result;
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
  if (user) await reloadUserInBackground(user, 0).catch(() => undefined);
}

/** The signed-in user, fresh from the service. */
export async function waitForAuthUser(): Promise<User | null> {
  const auth = getAuth();
  await auth.authStateReady();
  await auth.currentUser?.reload();
  return auth.currentUser;
}

export const getUser = async () => toAuthUser(await waitForAuthUser());

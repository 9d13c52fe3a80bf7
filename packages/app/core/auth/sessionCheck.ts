import { getAuth, type User } from 'firebase/auth';
import { readHeldToken } from './heldToken';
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

const tokenLifetime = 3_600_000;
let renewal: Promise<void> | undefined;
/** Came with the clock as it is now, so the SDK knows when it ends. */
let renewedToken: string | undefined;

/**
 * The SDK reckons by the device's clock when a token ends. Was that ahead when the token came, and is set right, the SDK goes on
 * using a token that the service refuses. Such a one is renewed here.
 */
export async function renewWrongToken(user: User) {
  const { accessToken, expirationTime, claims } = readHeldToken(user);
  const timeLeft = expirationTime - Date.now();
  const isOver = timeLeft > 0 && claims.exp * 1000 < Date.now() && accessToken !== renewedToken;
  if (!isOver && timeLeft <= tokenLifetime) return;
  renewal ??= user
    .getIdToken(true)
    .then((token) => void (renewedToken = token))
    .finally(() => void (renewal = undefined));
  await renewal;
}

/** Asks the service for the user's data. The SDK's `reload` alone would sign out whoever has a wrong token. */
export async function readAnew(user: User) {
  await renewWrongToken(user);
  await user.reload();
}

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
    await readAnew(user);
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
  if (auth.currentUser) await readAnew(auth.currentUser);
  return auth.currentUser;
}

export const getUser = async () => toAuthUser(await waitForAuthUser());

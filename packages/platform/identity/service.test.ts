/*
 * Runs the real Firebase SDK against a platform that is started once for all tests, and checks the
 * error codes, account data and sessions that the SDK ends up with. Each test opens its own
 * devices, which are separate SDK apps, and uses test control to move the clock or plan an outage.
 * The reset before each test undoes changed passwords, links and deletions, so the tests don't
 * depend on their order.
 */
import { initializeApp } from 'firebase/app';
import {
  confirmPasswordReset,
  connectAuthEmulator,
  deleteUser,
  EmailAuthProvider,
  getIdTokenResult,
  initializeAuth,
  inMemoryPersistence,
  linkWithCredential,
  OAuthProvider,
  reauthenticateWithCredential,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  TwitterAuthProvider,
  unlink,
  updateEmail,
  updatePassword,
  verifyPasswordResetCode,
} from 'firebase/auth';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

/**
 * The accounts that exist after a reset and sign in with a password here share this one.
 */
const password = 'demo-password-1';
let platform: Awaited<ReturnType<typeof startForTest>>;
let devices = 0;

/** The real SDK, as the app sets it up. */
function openDevice() {
  // The name must be new each time: for a known name with the same configuration Firebase returns
  // the existing app, and two devices would share one session. That is why the counter isn't reset
  // between tests.
  devices += 1;
  const auth = initializeAuth(initializeApp({ apiKey: 'key', projectId: 'local' }, `device-${devices}`), {
    persistence: inMemoryPersistence,
  });
  // Must come before the first request of this `auth`, or the SDK refuses to switch to the
  // platform's address.
  connectAuthEmulator(auth, platform.url, { disableWarnings: true });
  return auth;
}

/**
 * The service finds the person by the first value alone, after removing `token.`; it doesn't read
 * the secret.
 */
const twitter = (person: string) => TwitterAuthProvider.credential(`token.${person}`, `secret.${person}`);

beforeAll(async () => {
  platform = await startForTest();
});
// Returns the promise, so that Vitest waits for the reset before the test starts.
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

test('signs in with the errors that the app has texts for', async () => {
  const auth = openDevice();
  // The same error as for a wrong password: it doesn't tell whether the address has an account.
  await expect(signInWithEmailAndPassword(auth, 'nobody@example.com', password)).rejects.toMatchObject({
    code: 'auth/invalid-credential',
  });
  // Ten wrong tries within a minute are just allowed, and fill the limit for this address.
  for (let tries = 0; tries < 10; tries += 1) {
    await expect(signInWithEmailAndPassword(auth, 'rich@example.com', 'wrong')).rejects.toMatchObject({
      code: 'auth/invalid-credential',
    });
  }
  // The eleventh try is refused although the password is right, because the limit is checked
  // before the password.
  await expect(signInWithEmailAndPassword(auth, 'rich@example.com', password)).rejects.toMatchObject({
    code: 'auth/too-many-requests',
  });
  // 61 seconds put all ten tries outside the one-minute window.
  await platform.control('clock', { advanceMs: 61_000 });
  // The capital letter shows that the address is normalized before the account is looked up.
  const { user } = await signInWithEmailAndPassword(auth, 'Rich@example.com', password);
  expect(user).toMatchObject({ uid: 'user-rich', emailVerified: true, providerData: [{ providerId: 'password' }] });
});

test('puts the role into the token, and renews it', async () => {
  const { user } = await signInWithEmailAndPassword(openDevice(), 'artist@example.com', password);
  // `true` forces a renewal, so the claims come from a token made by the token exchange, not from
  // the sign-in.
  const { claims } = await getIdTokenResult(user, true);
  expect(claims.orgs).toEqual({ 'org-velmiranoste-001': { artist: true } });
});

test('changes address and password only soon after a sign-in', async () => {
  const auth = openDevice();
  const { user } = await signInWithEmailAndPassword(auth, 'rich@example.com', password);
  // Six minutes are past the five within which a sign-in counts as recent.
  await platform.control('clock', { advanceMs: 6 * 60_000 });
  await expect(updateEmail(user, 'new@example.com')).rejects.toMatchObject({ code: 'auth/requires-recent-login' });
  // Gives the same user object a fresh sign-in time, on which the updates below depend.
  await reauthenticateWithCredential(user, EmailAuthProvider.credential('rich@example.com', password));
  await expect(updateEmail(user, 'other@example.com')).rejects.toMatchObject({ code: 'auth/email-already-in-use' });
  await updateEmail(user, 'new@example.com');
  // Works with the tokens that came back from the address change, as the SDK replaces its own with
  // them.
  await updatePassword(user, 'another-password');
  await user.reload();
  expect(user.email).toBe('new@example.com');
  // A new device proves that the platform stored both changes, not just the SDK's user object.
  await signInWithEmailAndPassword(openDevice(), 'new@example.com', 'another-password');
});

test('resets a forgotten password once, and signs out the other devices', async () => {
  const { user } = await signInWithEmailAndPassword(openDevice(), 'rich@example.com', password);
  const auth = openDevice();
  await sendPasswordResetEmail(auth, 'rich@example.com');
  const [mail] = await platform.mail();
  const link = new URL(mail?.link ?? '');
  const code = link.searchParams.get('oobCode') ?? '';
  expect(link.pathname).toBe('/resetPassword');
  // Looking at a code doesn't use it up, so the confirmation below still works with it.
  expect(await verifyPasswordResetCode(auth, code)).toBe('rich@example.com');
  await confirmPasswordReset(auth, code, 'another-password');
  // The first confirmation deleted the code, so it is now unknown rather than expired.
  await expect(confirmPasswordReset(auth, code, 'third-password')).rejects.toMatchObject({ code: 'auth/invalid-action-code' });
  // This user signed in on another device before the reset, and that session has ended.
  await expect(user.reload()).rejects.toMatchObject({ code: 'auth/user-token-expired' });

  await sendPasswordResetEmail(auth, 'rich@example.com');
  // 61 minutes are just past the hour for which a code is valid.
  await platform.control('clock', { advanceMs: 61 * 60_000 });
  // The first mail of this test is still in the list, so the last one is taken.
  const late = new URL((await platform.mail()).at(-1)?.link ?? '').searchParams.get('oobCode') ?? '';
  await expect(verifyPasswordResetCode(auth, late)).rejects.toMatchObject({ code: 'auth/expired-action-code' });
});

test('creates a fan for a new social account, and links only accounts that no other fan has', async () => {
  const auth = openDevice();
  const { user } = await signInWithCredential(auth, twitter('demo_twitter_nomail'));
  expect(user).toMatchObject({ email: null, displayName: 'メールなし' });
  expect(user.uid).toHaveLength(28);
  // The same token must work for the GraphQL API, where the new fan has the account's id.
  const token = await user.getIdToken();
  const { user: fan } = await platform.ask(
    '{ user { id accountId displayName avatar { uri } } }',
    {},
    { Authorization: `Bearer ${token}` },
  );
  expect(fan).toMatchObject({ id: user.uid, accountId: 'demo_twitter_nomail', displayName: 'メールなし' });

  // Linking a password goes through the sign-up call, which is accepted only with the token of a
  // signed-in user.
  await linkWithCredential(user, EmailAuthProvider.credential('mine@example.com', 'my-password'));
  await signInWithEmailAndPassword(openDevice(), 'mine@example.com', 'my-password');

  // From here on `auth` belongs to another user; the fan created above is no longer its current
  // one.
  const { user: rich } = await signInWithEmailAndPassword(auth, 'rich@example.com', password);
  await expect(linkWithCredential(rich, twitter('demo_twitter_taken'))).rejects.toMatchObject({
    code: 'auth/credential-already-in-use',
  });
  await linkWithCredential(rich, twitter('demo_twitter'));
  // This person has an account, so the service answers with a session; the SDK then sees that its
  // user id differs.
  await expect(reauthenticateWithCredential(rich, twitter('demo_twitter_taken'))).rejects.toMatchObject({
    code: 'auth/user-mismatch',
  });
  const { providerData } = await unlink(rich, 'twitter.com');
  expect(providerData.map(({ providerId }) => providerId)).toEqual(['password']);
  await expect(unlink(rich, 'twitter.com')).rejects.toMatchObject({ code: 'auth/no-such-provider' });
});

test('refuses an Apple token that was already used', async () => {
  // The prefix `used.` alone causes the refusal; what follows it isn't looked at.
  const credential = new OAuthProvider('apple.com').credential({ idToken: 'used.abc', rawNonce: 'nonce' });
  await expect(signInWithCredential(openDevice(), credential)).rejects.toMatchObject({ code: 'auth/missing-or-invalid-nonce' });
});

test('forgets a deleted account and refuses its tokens', async () => {
  const { user } = await signInWithEmailAndPassword(openDevice(), 'empty@example.com', password);
  // Fetched before the deletion, since the SDK signs the user out with it.
  const token = await user.getIdToken();
  await deleteUser(user);
  const response = platform.ask('{ user { id } }', {}, { Authorization: `Bearer ${token}` });
  await expect(response).rejects.toMatchObject({ extensions: { errorCode: 'UNAUTHENTICATED' } });
});

test('an outage keeps the session', async () => {
  const { user } = await signInWithEmailAndPassword(openDevice(), 'rich@example.com', password);
  // Without `times` the plan covers one call, so the second reload below reaches the service.
  await platform.control('next', { operation: 'accounts:lookup', status: 503 });
  await expect(user.reload()).rejects.toMatchObject({ code: 'auth/network-request-failed' });
  // Would reject if the failed reload had ended the session.
  await user.reload();
});

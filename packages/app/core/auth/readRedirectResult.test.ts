/*
 * Checks how the SDK's redirect result is turned into the application's own, or into null or an
 * error. The SDK's answers are mocked: tests of a return set them with `comeBack`, then call
 * `readRedirectResult`.
 */
import { getAdditionalUserInfo, getRedirectResult, TwitterAuthProvider } from 'firebase/auth';
import { beforeEach, expect, test, vi } from 'vitest';
import { readRedirectResult } from './readRedirectResult';

vi.mock('./firebaseApp', () => ({ getFirebaseAuth: vi.fn() }));
vi.mock(import('firebase/auth'), async (load) => ({
  ...(await load()),
  getRedirectResult: vi.fn(),
  getAdditionalUserInfo: vi.fn(),
}));

/**
 * The id has 28 characters: the code drops the first 20 and lower-cases the rest, which gives the
 * Apple account's 'uvwxyz12'.
 */
const user = { uid: 'AbCdEfGhIjKlMnOpQrStUvWxYz12', displayName: null, providerData: [] };

function comeBack(providerId: string | null, info: object, credential: object | null = null) {
  vi.mocked(getRedirectResult).mockResolvedValue({ user, providerId } as never);
  vi.mocked(getAdditionalUserInfo).mockReturnValue(info as never);
  // The provider class is the real one, and it would find no token in the bare result above.
  vi.spyOn(TwitterAuthProvider, 'credentialFromResult').mockReturnValue(credential as never);
}

// Undoes what `comeBack` set in an earlier test, so that a test begins without a redirect.
beforeEach(() => vi.mocked(getRedirectResult).mockResolvedValue(null));

test('the page had not left', async () => {
  expect(await readRedirectResult()).toBeNull();
});

test("a Twitter profile becomes the fan's first one", async () => {
  const profile = { screen_name: 'Mio_K', name: 'Mio', description: 'hi', profile_image_url_https: 'https://x.example/p.png' };
  comeBack('twitter.com', { profile, isNewUser: true }, { accessToken: 'a', secret: 'b' });
  expect(await readRedirectResult()).toMatchObject({
    providerId: 'twitter',
    credential: { oauthToken: 'a', oauthTokenSecret: 'b' },
    additionalUserInfo: { accountId: 'mio_k', displayName: 'Mio', introduction: 'hi', profileUrl: 'https://x.example/p.png' },
  });
});

test('a fan who is known keeps the own profile; the token is handed on all the same', async () => {
  // The provider still sends a name, but `isNewUser` decides: saving it would overwrite what the
  // fan has entered.
  comeBack('twitter.com', { profile: { name: 'Mio' }, isNewUser: false }, { accessToken: 'a', secret: 'b' });
  expect(await readRedirectResult()).toMatchObject({ credential: { oauthToken: 'a' }, additionalUserInfo: null });
});

test('only a new Apple user gets a profile, named after the end of the id', async () => {
  // Null although somebody signed in: there is neither a profile to save nor a token to keep.
  comeBack('apple.com', { isNewUser: false });
  expect(await readRedirectResult()).toBeNull();
  comeBack('apple.com', { isNewUser: true });
  expect(await readRedirectResult()).toMatchObject({
    providerId: 'apple',
    credential: null,
    additionalUserInfo: { accountId: 'uvwxyz12', displayName: 'uvwxyz12', introduction: '', profileUrl: '' },
  });
});

test.each([
  ['Twitter without a credential', 'twitter.com', 'authenticationFailed'],
  ['another service', 'google.com', 'no provider.'],
])('%s is a failure', async (_, providerId, message) => {
  // The credential defaults to null, which makes the Twitter case fail; 'google.com' matches
  // neither branch and reaches the last throw.
  comeBack(providerId, {});
  await expect(readRedirectResult()).rejects.toThrow(message);
});

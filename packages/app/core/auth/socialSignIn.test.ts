// @vitest-environment jsdom
import { reauthenticateWithPopup, signInWithCredential, signInWithPopup, signInWithRedirect } from 'firebase/auth';
import { beforeEach, expect, test, vi } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from '../device/platform';
import { messageRef } from '../messages/messageRef';
import { nativeAuth } from './nativeAuth';
import { reauthenticateSocially, signInWithApple, signInWithTwitter } from './socialSignIn';

vi.mock('../device/platform', () => ({ getPlatform: vi.fn(() => 'web') }));
vi.mock('./nativeAuth', () => ({ nativeAuth: { signInWithApple: vi.fn(), signInWithTwitter: vi.fn() } }));
vi.mock('./firebaseApp', () => ({ getFirebaseAuth: vi.fn() }));
vi.mock('../config/EnvironmentConfig', async (load) => {
  const { EnvironmentConfig: config } = await load<typeof import('../config/EnvironmentConfig')>();
  return { EnvironmentConfig: { ...config, firebase: { ...config.firebase } } };
});
vi.mock(import('firebase/auth'), async (load) => ({
  ...(await load()),
  signInWithPopup: vi.fn(),
  signInWithRedirect: vi.fn(),
  reauthenticateWithPopup: vi.fn(),
  signInWithCredential: vi.fn(),
}));

const opened: string[] = [];
const record = (how: string) => async () => {
  opened.push(how);
  throw new Error('asked');
};

beforeEach(() => {
  opened.length = 0;
  vi.mocked(signInWithPopup).mockImplementation(record('window'));
  vi.mocked(signInWithRedirect).mockImplementation(record('page'));
  vi.mocked(reauthenticateWithPopup).mockImplementation(record('window'));
});

const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko)';
const android = 'Mozilla/5.0 (Linux; Android 14; Pixel 7; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0';
const ownHost = window.location.hostname;

test.each([
  ['Safari', `${iPhone} Version/17.5 Mobile/15E148 Safari/604.1`, false, ownHost, ['window', 'window', 'window']],
  ['a page installed on an iPhone', `${iPhone} Mobile/15E148`, true, undefined, ['window', 'window', 'window']],
  ['a messenger on an iPhone', `${iPhone} Mobile/15E148 Chat/14.9.0`, false, ownHost, ['page', 'page']],
  ['a messenger on Android', `${android} Chrome/126.0 Mobile Safari/537.36 Chat/14.9.0`, undefined, ownHost, ['page', 'page']],
  ["a messenger, and sign-in on the service's host", `${iPhone} Mobile/15E148`, false, undefined, []],
])('Twitter and Apple ask a fan in %s', async (_, userAgent, standalone, authDomain, expected) => {
  vi.stubGlobal('navigator', { userAgent, standalone });
  Object.assign(EnvironmentConfig.firebase, { authDomain });
  const fan = { providerData: [{ providerId: 'apple.com' }] } as never;
  const results = await Promise.allSettled([signInWithTwitter(), signInWithApple(), reauthenticateSocially(fan)]);
  expect(opened).toEqual(expected);
  // Where no pop-up can open, the user reads why.
  const refusals = results.filter((result) => result.status === 'rejected' && result.reason.code === 'auth/popup-blocked');
  expect(refusals).toHaveLength(3 - expected.length);
});

test('a closed native sheet gives the same error as a closed pop-up', async () => {
  vi.mocked(getPlatform).mockReturnValue('ios');
  const message = '操作を完了できませんでした。（com.apple.AuthenticationServices.AuthorizationErrorエラー1001）';
  vi.mocked(nativeAuth.signInWithApple).mockRejectedValue({ message });
  vi.mocked(nativeAuth.signInWithTwitter).mockRejectedValue({
    code: 'auth/web-context-canceled',
    message: 'The web operation …',
  });
  await expect(signInWithApple()).rejects.toMatchObject({ code: 'auth/popup-closed-by-user' });
  await expect(signInWithTwitter()).rejects.toMatchObject({ code: 'auth/popup-closed-by-user' });
});

test.each([
  ['/login', 1],
  ['/signUp', 0],
])("on %s, a new account made by Twitter's native sheet is announced %i times", async (path, count) => {
  initI18n();
  vi.mocked(getPlatform).mockReturnValue('ios');
  vi.mocked(nativeAuth.signInWithTwitter).mockResolvedValue({
    user: null,
    credential: { providerId: 'twitter.com', accessToken: 'token', secret: 'secret' },
    additionalUserInfo: { isNewUser: true },
  });
  // The sheet has made the account, so the service knows it by now.
  vi.mocked(signInWithCredential).mockResolvedValue({ user: { providerData: [] } } as never);
  const showMessage = vi.fn();
  messageRef.current = { showMessage } as never;
  window.history.replaceState(null, '', path);
  await signInWithTwitter();
  expect(showMessage).toHaveBeenCalledTimes(count);
});

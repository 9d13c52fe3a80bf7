/*
 * Checks where `ensureMetaMask` leads a user without MetaMask, and what it accepts as MetaMask.
 * Platform, user agent and `window.open` are replaced, so each case sets its own surroundings and
 * then compares both the opened address and the thrown message.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getPlatform } from '~/core/device/platform';
import { initI18n } from '~/locales/i18n';
import { ensureMetaMask } from './metaMask';

vi.mock('~/core/device/platform', () => ({ getPlatform: vi.fn() }));

const opened = vi.fn();
beforeAll(() => initI18n());
beforeEach(() => {
  opened.mockClear();
  vi.stubGlobal('open', opened);
  // The query is there to be dropped: `redirectUri` takes only the pathname, so the expected link
  // ends in `/wallet`.
  window.history.replaceState(null, '', '/wallet?from=x');
});
afterEach(() => vi.unstubAllGlobals());

const download = ['http://localhost:3000/pages/wallet-download', 'Metamaskクライアントとの接続を確認して下さい。'];
const application = [
  'http://localhost:3000/pages/wallet-link/localhost/login?redirectUri=/wallet',
  expect.stringMatching(/^NFTウォレットとの連携/),
];
const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X)';

// The tablet's user agent has "Android" without a later "Mobile", so it gets the download page
// like a desktop.
test.each([
  ['a desktop browser', 'web', 'Mozilla/5.0 (X11; Linux x86_64)', download],
  ['a tablet', 'web', 'Mozilla/5.0 (Linux; Android 14; Tab)', download],
  ["an Android phone's browser", 'web', 'Mozilla/5.0 (Linux; Android 14) Mobile', application],
  ["an iPhone's browser", 'web', iPhone, application],
  ['the application itself', 'ios', iPhone, application],
] as const)('without MetaMask, %s is led to it', (_, platform, userAgent, [address, message]) => {
  vi.mocked(getPlatform).mockReturnValue(platform);
  vi.stubGlobal('navigator', { userAgent });
  expect(ensureMetaMask).toThrow(expect.objectContaining({ message }));
  expect(opened).toHaveBeenCalledExactlyOnceWith(address, '_blank', expect.anything());
});

test("another wallet doesn't count as MetaMask", () => {
  vi.mocked(getPlatform).mockReturnValue('web');
  // A provider without `isMetaMask: true` counts as missing, so this still throws.
  vi.stubGlobal('ethereum', {});
  expect(ensureMetaMask).toThrow();
  vi.stubGlobal('ethereum', { isMetaMask: true });
  expect(ensureMetaMask()).toBe(true);
});

// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import * as storage from './deviceStorage';
import { readDraft, saveDraft } from './drafts';
import { preferences } from './preferences';
import { changeStorageOwner } from './storageOwner';

// The spies have to go, or the next test would still meet a refused write or a shifted clock.
// `clearStorage` also empties what never reached `localStorage`: the fallback values, the artist's
// password and the credential.
beforeEach(async () => {
  vi.restoreAllMocks();
  await storage.clearStorage();
});

const emptyDraft = { displayName: '', accountId: '', email: '', password: '', invitationCode: '' };
const draft = { displayName: 'Mio', accountId: 'mio', email: 'mio@example.com', password: 'secret-1', invitationCode: 'A1' };

// The getters differ in shape: those that return `read` directly give an object with `value:
// null`, while `getLang` and `getStartedLiveStream` unwrap it to plain null.
test.each([
  ['redirectAfterLogin', storage.getRedirectAfterLogin, { value: null }],
  ['inputPostOptions', storage.getInputPostOptions, { withTwitter: false }],
  ['inputSignUpArtist', storage.getInputSignUpArtist, emptyDraft],
  ['inputBusiness', storage.getInputBusiness, storage.emptyBusiness],
  ['mailInput', storage.getMailInput, { value: null }],
  ['credential', storage.getCredential, {}],
  ['acceptCommunityNote', storage.getAcceptCommunityNote, { value: null }],
  ['lang', storage.getLang, null],
  ['liveStreamSetting', storage.getLiveStreamSetting, {}],
  ['lastLiveStreamSetting', storage.getLastLiveStreamSetting, {}],
  ['startedLiveStream', storage.getStartedLiveStream, null],
  ['chunkFileErrors', storage.getChunkFileErrors, []],
])('%s when nothing is stored', async (_, get, value) => {
  expect(await get()).toEqual(value);
});

test.each([
  ['inputPostOptions', storage.getInputPostOptions, { withTwitter: false }],
  ['inputSignUpArtist', storage.getInputSignUpArtist, emptyDraft],
  ['inputBusiness', storage.getInputBusiness, storage.emptyBusiness],
] as const)('an unreadable draft under %s counts as none', async (key, get, value) => {
  // A lone brace makes `JSON.parse` throw. The getters of drafts catch that and return their empty
  // form.
  await preferences.set({ key, value: '{' });
  expect(await get()).toEqual(value);
});

// These two getters parse without a catch, so only a missing value gives the default and a broken
// one reaches the caller.
test.each([
  ['liveStreamSetting', storage.getLiveStreamSetting],
  ['chunkFileErrors', storage.getChunkFileErrors],
] as const)('an unreadable record under %s is an error', async (key, get) => {
  await preferences.set({ key, value: '{' });
  await expect(get()).rejects.toThrow();
});

test.each([
  ['may store nothing', ['getItem', 'setItem']],
  ['is full', ['setItem']],
] as const)(
  'where the browser %s, what screens hand to each other lives as long as the page and the account',
  async (_, refused) => {
    // Written while the store still works. When it is merely full, this old "ja-JP" stays
    // readable, so the "en-US" below is found only because `read` asks the memory fallback before
    // the device.
    await storage.setLang('ja-JP');
    for (const name of refused) {
      vi.spyOn(Storage.prototype, name).mockImplementation(() => {
        throw new DOMException('Access is denied for this document.');
      });
    }
    await storage.setRedirectAfterLogin('/wallet');
    await storage.setLang('en-US');
    expect(await storage.getRedirectAfterLogin()).toEqual({ value: '/wallet' });
    expect(await storage.getLang()).toBe('en-US');
    // Kept no longer than the page, it wouldn't end a row of reloads.
    await expect(storage.setChunkFileErrors(['1.js'])).rejects.toThrow();
    // The first call finds no owner, clears nothing and notes "mio", which itself lands in the
    // fallback. The second finds "mio" as both owner and ended account, so it clears the fallback
    // and the path with it.
    await changeStorageOwner('mio', undefined);
    await changeStorageOwner(undefined, 'mio');
    expect(await storage.getRedirectAfterLogin()).toEqual({ value: null });
  },
);

test("neither an artist's password nor a Twitter credential is written to the device", async () => {
  await storage.setInputSignUpArtist(draft);
  await storage.setCredential({ providerId: 'twitter', oauthToken: 'secret-2', oauthTokenSecret: 'secret-3' });
  expect(await storage.getInputSignUpArtist()).toEqual(draft);
  // Each of the sample secrets begins with "secret", so one search through all stored entries
  // covers the password and both tokens.
  expect(JSON.stringify({ ...localStorage })).not.toContain('secret');
});

test('a guest who was mailed a code finds name and address again for half an hour', async () => {
  // The whole draft goes in, password included; the setter picks out the name and the address.
  await storage.setInputSignUp(draft);
  expect(await storage.getInputSignUp()).toEqual({ displayName: 'Mio', email: 'mio@example.com' });
  expect(JSON.stringify({ ...localStorage })).not.toContain('secret');
  // The entry is valid up to and including its `keptUntil`, hence the extra millisecond.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 30 * 60_000 + 1);
  expect(await storage.getInputSignUp()).toBeNull();
  // The read that finds the entry expired also removes it, with no separate clean-up.
  expect(localStorage).toHaveLength(0);
});

test.each([
  ['the account that wrote it', 'mio', 'a post'],
  ['nobody else', 'ren', undefined],
])('a draft kept while the page is left comes back for %s', (_, account, shown) => {
  saveDraft('post', 'mio', 'a post');
  expect(readDraft('post', account)).toBe(shown);
});

test('signing out leaves nothing behind', async () => {
  await storage.setInputSignUpArtist(draft);
  await storage.setCredential({ providerId: 'twitter', oauthToken: 'a', oauthTokenSecret: 'b' });
  // No getter or setter knows this key. It goes because `clear` removes whatever starts with the
  // shared prefix, not a list of known keys.
  await preferences.set({ key: 'of another module', value: 'x' });
  await storage.clearStorage();
  expect(await storage.getInputSignUpArtist()).toEqual(emptyDraft);
  expect(await storage.getCredential()).toEqual({});
  expect(localStorage).toHaveLength(0);
});

// The columns are the stored owner, the account that comes next, the account reported as ended,
// and whether the data stays. It is cleared only if there is an owner other than the next account,
// and that owner has ended or somebody else signs in. With owner "ren", no next account and "mio"
// ended, neither holds, so it stays.
test.each([
  ['an account that the service has ended', 'mio', undefined, 'mio', false],
  ['an account whose end nobody heard of, once the next one signs in', 'mio', 'ren', undefined, false],
  ['the next account, when a tab that slept hears of the end', 'ren', undefined, 'mio', true],
  ['a guest who has come since, when that tab hears of it', undefined, undefined, 'mio', true],
  ['a guest who signs in', undefined, 'mio', undefined, true],
  ['an account that was here before', 'mio', 'mio', undefined, true],
])('what was typed by %s', async (_, owner, next, ended, stays) => {
  // For a guest no owner is written, and without one nothing is ever cleared.
  if (owner) await changeStorageOwner(owner, undefined);
  await storage.setInputSignUpArtist(draft);
  await storage.setLang('en-US');
  // Set directly, without the prefix of `preferences`, so `clearStorage` alone would leave it;
  // `changeStorageOwner` removes it separately.
  localStorage.setItem('auth_store:session_id', '{"sessionId":"key"}');
  await changeStorageOwner(next, ended);
  expect(await storage.getInputSignUpArtist()).toEqual(stays ? draft : emptyDraft);
  expect(Object.keys(localStorage).some((name) => name.startsWith('auth_store'))).toBe(stays);
  // Holds in the clearing rows too, because the language is read before the clearing and written
  // back after it.
  expect(await storage.getLang()).toBe('en-US');
});

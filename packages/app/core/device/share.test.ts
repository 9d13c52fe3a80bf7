/*
 * Runs `share` against a mocked share sheet and clipboard, and checks which failures are
 * swallowed, which lead to a copied link or a request for another tap, and which reach the caller.
 * The mocks, the stubbed `navigator` and `messageRef` are shared by all tests, so each test sets
 * the sheet's failure itself.
 */
import { CapacitorException, ExceptionCode } from '@capacitor/core';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { i18n, initI18n } from '~/locales/i18n';
import { messageRef } from '../messages/messageRef';
import { share } from './share';

const sheet = vi.hoisted(() => ({ share: vi.fn() }));
vi.mock('@capacitor/share', () => ({ Share: sheet }));

const copy = vi.fn();
const userActivation = { isActive: true };
// The tests change `userActivation.isActive` in place; `share` reads it anew at each failure.
vi.stubGlobal('navigator', { clipboard: { writeText: copy }, userActivation });
const showMessage = vi.fn();
messageRef.current = { showMessage, showError: vi.fn(), dismiss: vi.fn() };
beforeAll(() => initI18n());
beforeEach(() => vi.clearAllMocks());

const url = 'https://fans.example/s/1';
/**
 * `share` goes by the code "UNAVAILABLE" and not by this message.
 */
const noSheet = new CapacitorException('Share API not available in this browser', ExceptionCode.Unavailable);

// The first two are known by their name, the last only by its message, as its name is just
// "Error".
test.each([
  ['closed in Chromium', new DOMException('Share canceled', 'AbortError')],
  ['closed in Firefox', new DOMException('The operation was aborted.', 'AbortError')],
  ['closed on a phone', new Error('Share canceled')],
])('a sheet %s is no failure', async (_, error) => {
  sheet.share.mockRejectedValue(error);
  await share({ url });
  expect(copy).not.toHaveBeenCalled();
});

test('a browser without a sheet copies the link, and says so', async () => {
  sheet.share.mockRejectedValue(noSheet);
  await share({ url });
  expect(copy).toHaveBeenCalledExactlyOnceWith(url);
  expect(showMessage).toHaveBeenCalledOnce();
});

test.each([
  ['opens its sheet', new DOMException('Must be handling a user gesture', 'NotAllowedError')],
  ['copies', noSheet],
])('a browser that %s only shortly after a tap gets another one', async (_, error) => {
  userActivation.isActive = false;
  sheet.share.mockRejectedValue(error);
  // Matters for the second row only: in the first, `share` asks for a tap before it gets to the
  // clipboard.
  copy.mockRejectedValueOnce(new DOMException('', 'NotAllowedError'));
  await share({ url });
  expect(showMessage).toHaveBeenCalledExactlyOnceWith(i18n.t('tapToShare'), 'info');
  // The next test needs this, as its refused copy would otherwise ask for a tap and not reject.
  userActivation.isActive = true;
});

test('any other failure rejects', async () => {
  const error = new Error('The sheet is broken');
  sheet.share.mockRejectedValue(error);
  await expect(share({ url })).rejects.toBe(error);
  // The clipboard's refusal comes while a tap still counts, so another tap wouldn't help and the
  // caller gets an error.
  sheet.share.mockRejectedValue(noSheet);
  copy.mockRejectedValueOnce(new DOMException('', 'NotAllowedError'));
  await expect(share({ url })).rejects.toHaveProperty('code', 'auth/operation-not-supported-in-this-environment');
});

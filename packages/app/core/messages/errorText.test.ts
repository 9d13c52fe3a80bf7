/*
 * Passes many kinds of failure to `errorText` and compares the Japanese text it returns. Where a
 * row of the first table names a tag, the failure must also reach the mocked `captureError` once;
 * with null it must not be reported.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { OperationError } from '~/data/client/OperationError';
import { initI18n } from '~/locales/i18n';
import { getBrowserName } from '../device/getBrowserName';
import { captureError } from '../reports/captureError';
import { errorText } from './errorText';

vi.mock('../reports/captureError', () => ({ captureError: vi.fn() }));

beforeAll(() => initI18n());
// The mock is shared by all rows, so calls from an earlier one would break the exact counts.
beforeEach(() => vi.mocked(captureError).mockClear());

/**
 * `code` is unknown because wallets also give numbers, such as 4001.
 */
const failure = (message: string, code?: unknown) => Object.assign(new Error(message), { code });
/**
 * Makes one GraphQL error per argument; undefined stands for an error without words for the user.
 */
const refusal = (...userMessages: (string | undefined)[]) =>
  new OperationError('Refused', {
    graphQLErrors: userMessages.map((userMessage) => ({ message: '', extensions: { userMessage } })),
  });

// A bare string isn't looked up, even if it looks like a code, whereas the same string as `code`
// is translated. In "TIMEOUT after NETWORK_ERROR" the network text wins although TIMEOUT is named
// first, so the position in the message doesn't decide. `toString` guards against a lookup that
// finds members inherited from `Object.prototype`. An unknown `auth/` code falls back to the
// error's own message, but a refused upload gets the general text.
test.each([
  ['a text as it is', 'auth/wrong-password', 'auth/wrong-password', null],
  ["the server's words", refusal('在庫がありません', 'もう一つ'), '在庫がありません', null],
  ['only those of its first error', refusal(undefined, 'もう一つ'), 'Refused', null],
  ['a known code before its message', failure('TIMEOUT', 'auth/wrong-password'), 'パスワードが違います。', null],
  [
    'a lost connection',
    new OperationError('x', { code: 'auth/network-request-failed' }),
    'ネットワークエラーが発生しました。',
    null,
  ],
  ['a wallet code given as a number', failure('User rejected', 4001), '処理が中断されました。', 'useMessageEthRpc'],
  [
    'the earlier of two wallet failures',
    failure('TIMEOUT after NETWORK_ERROR'),
    'ネットワークエラーが発生しました。',
    'useMessageEthers',
  ],
  ['a message of the sign-in sheet', failure('A failure occurs in Twitter sign in.'), 'Twitter認証に失敗しました。', null],
  [
    'an upload that never got through',
    failure('Max retry time', 'storage/retry-limit-exceeded'),
    'ネットワークエラーが発生しました。',
    null,
  ],
  ['an upload that was refused', failure('User does not have permission', 'storage/unauthorized'), 'エラー', null],
  ['an unknown code', failure('Something else', 'auth/brand-new'), 'Something else', null],
  ['a code that every record has', failure('Something else', 'toString'), 'Something else', null],
  ['nothing at all', undefined, 'エラー', null],
])('%s', (_, error, text, tag) => {
  expect(errorText(error)).toBe(text);
  if (tag) expect(captureError).toHaveBeenCalledExactlyOnceWith(error, tag);
  else expect(captureError).not.toHaveBeenCalled();
});

const iPhone = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko)';
const webView = 'Mozilla/5.0 (Linux; Android 14; Pixel 7; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0';

// Words in the user agent can mislead: the chat program on an iPhone has a bare `Safari`, and the
// one on Android contains `Chrome/126.0`. Both must get the advice to open Safari or Chrome, not
// help with a pop-up blocker.
test.each([
  ['Safari', `${iPhone} Version/17.5 Mobile/15E148 Safari/604.1`, 'Safari のポップアップブロック'],
  ['Chrome', `${iPhone} CriOS/126.0 Mobile/15E148 Safari/604.1`, 'Chrome のポップアップブロック'],
  ['a chat program on an iPhone', `${iPhone} Mobile/15E148 Safari Chat/14.9.0`, 'SafariまたはChromeで'],
  ['a chat program on Android', `${webView} Chrome/126.0 Mobile Safari/537.36 Chat/14.9.0`, 'SafariまたはChromeで'],
])('a blocked pop-up in %s', (_, userAgent, text) => {
  // Has to come before `getBrowserName` is called for the placeholder.
  vi.stubGlobal('navigator', { userAgent });
  expect(errorText(failure('', 'auth/popup-blocked'), { browserName: getBrowserName() })).toContain(text);
});

import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { OperationError } from '~/data/client/OperationError';
import { initI18n } from '~/locales/i18n';
import { captureError } from '../device/captureError';
import { MissingBundle } from '../router/MissingBundle';
import { errorText } from './errorText';

vi.mock('../device/captureError', () => ({ captureError: vi.fn() }));

beforeAll(() => initI18n());
beforeEach(() => vi.mocked(captureError).mockClear());

const failure = (message: string, code?: unknown) => Object.assign(new Error(message), { code });
const refusal = (...userMessages: (string | undefined)[]) =>
  new OperationError('Refused', {
    graphQLErrors: userMessages.map((userMessage) => ({ message: '', extensions: { userMessage } })),
  });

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
  ['a part of the application that did not come', new MissingBundle('a.js'), 'ネットワークエラーが発生しました。', null],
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

test('a blocked pop-up names the browser', () => {
  expect(errorText(failure('', 'auth/popup-blocked'), { browserName: 'Safari' })).toContain('Safari のポップアップブロック');
});

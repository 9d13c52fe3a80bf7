/*
 * Runs real ethers against a fake wallet, so that `walletError` meets the errors ethers really
 * builds, not imitations. Each case makes one wallet method fail, passes the result through
 * `walletError` and compares the text that `errorText` finds for it.
 */
import { BrowserProvider, Contract } from 'ethers';
import { beforeAll, expect, test, vi } from 'vitest';
import { errorText } from '~/core/messages/errorText';
import { initI18n } from '~/locales/i18n';
import { walletError } from './walletError';
import { getWalletSigner } from './walletSigner';

vi.mock('~/core/reports/captureError', () => ({ captureError: vi.fn() }));

beforeAll(() => initI18n());

const address = '0xe239cdc5fbe977a8a141B72194D3CF8c41bC5BC6';

/** A wallet that gives this answer to one method; an `Error` is thrown. */
function walletWith(method: string, answer: unknown) {
  // These defaults let ethers find a network and an account; a case overrides just the one method
  // it is about.
  const answers: Record<string, unknown> = { eth_chainId: '0x89', eth_requestAccounts: [address], eth_accounts: [address] };
  answers[method] = answer;
  return {
    async request(asked: { method: string }) {
      const given = answers[asked.method];
      if (given instanceof Error) throw given;
      return given;
    },
  };
}

const rpcError = (code: number, message: string) => Object.assign(new Error(message), { code });

const sign = async (answer: unknown) => (await getWalletSigner(walletWith('personal_sign', answer))).signMessage('ログイン');
const callContract = (answer: unknown) =>
  new Contract(
    address,
    ['function getChainID() view returns (uint256)'],
    new BrowserProvider(walletWith('eth_call', answer)),
  ).getChainID();

// Both refusals end in the same text because ethers turns each into `ACTION_REJECTED`, which
// becomes 4001. The open question keeps the wallet's own -32002, and the empty account list
// becomes 4100.
test.each([
  ['a signature refused', () => sign(rpcError(4001, 'User rejected the request.')), '処理が中断されました。'],
  ['one refused under another number', () => sign(rpcError(-32603, 'User denied message signature.')), '処理が中断されました。'],
  [
    'a question still open',
    () => sign(rpcError(-32002, 'Already pending')),
    'MetaMaskを開き、確認待ちの操作がないかご確認ください。',
  ],
  [
    'a wallet cut off from its chain',
    () => getWalletSigner(walletWith('eth_chainId', rpcError(4900, 'Disconnected')), address),
    'チェーンに接続されていません。',
  ],
  ['a wallet locked meanwhile', () => getWalletSigner(walletWith('eth_accounts', []), address), '許可されていないユーザーです。'],
  ['a contract of another network', () => callContract('0x'), /^トランザクションの呼び出しに失敗しました。/],
  ['a call that the contract refuses', () => callContract(rpcError(-32000, 'execution reverted')), /^トランザクションの呼び出し/],
  ['a chain out of reach', () => Promise.reject(new TypeError('Failed to fetch')), 'ネットワークエラーが発生しました。'],
])('%s', async (_, act, text) => {
  // If the call succeeds against expectation, `error` is undefined instead of an error.
  const error = await act().then(
    () => undefined,
    (thrown: unknown) => thrown,
  );
  // Errors from `getWalletSigner` have been unwrapped once already. A second pass must leave them
  // alone: one with code 4100 has the message "4100", which matches no branch.
  expect(errorText(walletError(error))).toMatch(text);
});

// `toBe` asks for the same object, not a copy. A bare 4001 has no code of ethers, so it passes
// through.
test.each([
  ["a wallet's own error", rpcError(4001, 'User rejected the request.')],
  ['one of the server', new Error('no')],
  ['nothing', undefined],
])('%s stays as it is', (_, error) => expect(walletError(error)).toBe(error));

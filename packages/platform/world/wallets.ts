import { keccak256, parseEther, stringToHex } from 'viem';
import { privateKeyToAccount } from 'viem/accounts';
import { seal } from '../identity/tokens.ts';
import { day, minute, now } from './clock.ts';
import { onAccountDeleted, users, type WalletType } from './people.ts';
import { newId, type Row, table } from './store.ts';

/** What an account has a wallet sign to prove whose it is. */
export interface WalletMessage extends Row {
  userId: string;
  /** Whether it links the artist's wallet or the fan's. */
  asArtist: boolean;
  walletType: WalletType;
  signatureMessage: string;
  nonce: string;
  used: boolean;
  createdAt: number;
  expiredAt: number;
}

/** By address in small letters: coins of the chain, in their smallest unit. */
interface CoinBalance extends Row {
  amount: string;
}

/** By address in small letters: how many requests the forwarding contract has taken from it. */
interface ForwarderNonce extends Row {
  count: number;
}

export const walletMessages = table<WalletMessage>('WalletMessage');
export const coinBalances = table<CoinBalance>('CoinBalance');
export const forwarderNonces = table<ForwarderNonce>('ForwarderNonce');

/** What a fan may still do with the in-app wallet after leaving its service's page. */
interface InAppWalletSession extends Row {
  userId: string;
  endsAt: number;
}

export const inAppWalletSessions = table<InAppWalletSession>('InAppWalletSession');

/** The key of a fan's in-app wallet, always the same. It never leaves the platform. */
export const inAppWallet = (userId: string) => privateKeyToAccount(keccak256(stringToHex(seal(`wallet ${userId}`))));

const lifetime = 10 * minute;

export function writeWalletMessage(userId: string, asArtist: boolean, walletType: WalletType) {
  const createdAt = now();
  for (const { id, expiredAt } of walletMessages.all()) if (expiredAt <= createdAt) walletMessages.delete(id);
  const nonce = newId(12);
  return walletMessages.put({
    id: newId(),
    userId,
    asArtist,
    walletType,
    nonce,
    signatureMessage: `ウォレットをアカウントに連携します。\nLinks this wallet to your account.\n\nID: ${userId}\nNo: ${nonce}`,
    used: false,
    createdAt,
    expiredAt: createdAt + lifetime,
  });
}

onAccountDeleted((userId) => {
  for (const { id } of walletMessages.where((message) => message.userId === userId)) walletMessages.delete(id);
});

/** Of the key 0xabab…ab, which browser tests hold. */
const richAddress = '0xe239cdc5fbe977a8a141B72194D3CF8c41bC5BC6';

export function fillWallets(start: number) {
  const connectedAt = start - 30 * day;
  users.patch('user-rich', { cryptoWallet: { address: richAddress, walletType: 'metamask', connectedAt } });
  const { address } = inAppWallet('user-other');
  users.patch('user-other', { cryptoWallet: { address, walletType: 'web3auth', connectedAt } });
  coinBalances.put({ id: richAddress.toLowerCase(), amount: String(parseEther('12.345678901')) });
}

import { computeAddress, keccak256, parseEther, toUtf8Bytes } from 'ethers';
import { deriveSecret } from '../identity/tokens.ts';
import { day, minute, now } from './clock.ts';
import { onAccountDeleted, users, type WalletType } from './people.ts';
import { newId, type Row, table } from './store.ts';

/** A message that a wallet signs, to prove that it belongs to the account. */
interface WalletMessage extends Row {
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

/** A wallet's coins, in their smallest unit. The id is its address in lower case. */
interface CoinBalance extends Row {
  amount: string;
}

/** How many requests of a wallet the forwarding contract has accepted. The id is its address in lower case. */
interface ForwarderNonce extends Row {
  count: number;
}

export const walletMessages = table<WalletMessage>('WalletMessage');
export const coinBalances = table<CoinBalance>('CoinBalance');
export const forwarderNonces = table<ForwarderNonce>('ForwarderNonce');

/** Lets the application use the fan's in-app wallet after they have left its service's page. */
interface InAppWalletSession extends Row {
  userId: string;
  /** The key that decrypts the session's data. */
  sessionId: string;
  endsAt: number;
}

export const inAppWalletSessions = table<InAppWalletSession>('InAppWalletSession');

/** The key of a fan's in-app wallet, always the same. */
export const inAppWalletKey = (userId: string) => keccak256(toUtf8Bytes(deriveSecret(`wallet ${userId}`)));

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

/** The address of the key 0xabab…ab, which the browser tests use. */
const richAddress = '0xe239cdc5fbe977a8a141B72194D3CF8c41bC5BC6';

export function fillWallets(start: number) {
  const connectedAt = start - 30 * day;
  users.patch('user-rich', { cryptoWallet: { address: richAddress, walletType: 'metamask', connectedAt } });
  const address = computeAddress(inAppWalletKey('user-other'));
  users.patch('user-other', { cryptoWallet: { address, walletType: 'web3auth', connectedAt } });
  coinBalances.put({ id: richAddress.toLowerCase(), amount: String(parseEther('12.345678901')) });
}

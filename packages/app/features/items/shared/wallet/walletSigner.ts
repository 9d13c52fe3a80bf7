import { BrowserProvider, type Eip1193Provider } from 'ethers';
import { walletError } from './walletError';

/** What signs for a wallet: the given account, or its first one. */
export async function getWalletSigner(provider: Eip1193Provider, account?: string) {
  try {
    return await new BrowserProvider(provider).getSigner(account);
  } catch (error) {
    throw walletError(error);
  }
}

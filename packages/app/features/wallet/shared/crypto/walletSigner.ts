import { BrowserProvider, type Eip1193Provider } from 'ethers';
import { walletError } from './walletError';

/** What signs for a wallet: the given account, or its first one. */
export async function getWalletSigner(provider: Eip1193Provider, account?: string) {
  const wallet = new BrowserProvider(provider);
  try {
    return await wallet.getSigner(account);
  } catch (error) {
    // It would go on asking for the network, every second.
    wallet.destroy();
    throw walletError(error);
  }
}

import { BrowserProvider, type Eip1193Provider } from 'ethers';
import { walletError } from './walletError';

/** The signer for a wallet's given account, or for its first one. */
export async function getWalletSigner(provider: Eip1193Provider, account?: string) {
  const wallet = new BrowserProvider(provider);
  try {
    return await wallet.getSigner(account);
  } catch (error) {
    // Otherwise ethers would go on asking for the network every second.
    wallet.destroy();
    throw walletError(error);
  }
}

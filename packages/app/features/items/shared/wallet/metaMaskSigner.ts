/*
 * Asks for the account before making the signer, so the signer belongs to the account that was
 * granted.
 */
import { BrowserProvider } from 'ethers';
import { requestWalletAccount, requireMetaMask } from './metaMask';
import { walletError } from './walletError';

/** MetaMask's account, ready to sign. */
export async function getMetaMaskSigner() {
  try {
    const account = await requestWalletAccount();
    // Without this `await` a rejection would get past the catch and not become a wallet error.
    return await new BrowserProvider(requireMetaMask()).getSigner(account);
  } catch (error) {
    throw walletError(error);
  }
}

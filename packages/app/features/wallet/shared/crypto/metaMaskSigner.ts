import { requestWalletAccount, requireMetaMask } from './metaMask';
import { getWalletSigner } from './walletSigner';

/** MetaMask's account, once the user has allowed it. */
export const getMetaMaskSigner = async () => getWalletSigner(requireMetaMask(), await requestWalletAccount());

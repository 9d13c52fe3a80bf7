import { formatEther, JsonRpcProvider, Network } from 'ethers';
import { cryptoChain } from './cryptoChains';
import { walletError } from './walletError';

/** In whole coins, on the chain of this build. */
export async function getCryptoWalletBalance(address: string) {
  const network = Network.from(Number(cryptoChain.chainId));
  // Static, or ethers would ask the chain for its network, again and again while the chain is out of reach.
  const provider = new JsonRpcProvider(cryptoChain.rpcUrls[0], network, { staticNetwork: network });
  try {
    return formatEther(await provider.getBalance(address));
  } catch (error) {
    throw walletError(error);
  } finally {
    provider.destroy();
  }
}

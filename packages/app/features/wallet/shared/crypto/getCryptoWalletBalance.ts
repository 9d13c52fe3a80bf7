import { formatEther, JsonRpcProvider, Network } from 'ethers';
import { cryptoChain } from './cryptoChains';
import { walletError } from './walletError';

/** In whole coins, on the chain of this build. */
export async function getCryptoWalletBalance(address: string) {
  const network = Network.from(Number(cryptoChain.chainId));
  // Told, not asked for: a chain out of reach would be asked again and again.
  const provider = new JsonRpcProvider(cryptoChain.rpcUrls[0], network, { staticNetwork: network });
  try {
    return formatEther(await provider.getBalance(address));
  } catch (error) {
    throw walletError(error);
  } finally {
    provider.destroy();
  }
}

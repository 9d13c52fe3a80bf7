import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

const { polygon, mumbai } = EnvironmentConfig.cryptoChains;

const coin = (name: string) => ({ name, symbol: name, decimals: 18 });

/** The networks on which NFTs are minted, in the format of `wallet_addEthereumChain`. */
export const CryptoChainTable = {
  polygon: {
    chainId: '0x89',
    chainName: 'Polygon Mainnet',
    nativeCurrency: coin('MATIC'),
    rpcUrls: [polygon.rpcUrl],
    blockExplorerUrls: [polygon.explorerUrl],
  },
  mumbai: {
    chainId: mumbai.chainId || '0x13881',
    chainName: mumbai.chainName || 'Matic mumbai',
    nativeCurrency: coin(mumbai.currency || 'MATIC'),
    rpcUrls: [mumbai.rpcUrl],
    blockExplorerUrls: [mumbai.explorerUrl],
  },
} as const;

/** The network of this build. */
export const cryptoChain = CryptoChainTable[EnvironmentConfig.environment === 'production' ? 'polygon' : 'mumbai'];

import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

const { polygon, mumbai } = EnvironmentConfig.cryptoChains;

const nativeCurrency = { name: 'MATIC', symbol: 'MATIC', decimals: 18 };

/** The networks on which NFTs are made, as a wallet is told of them. */
export const CryptoChainTable = {
  polygon: {
    chainId: '0x89',
    chainName: 'Polygon Mainnet',
    nativeCurrency,
    rpcUrls: [polygon.rpcUrl],
    blockExplorerUrls: [polygon.explorerUrl],
  },
  mumbai: {
    chainId: '0x13881',
    chainName: 'Matic mumbai',
    nativeCurrency,
    rpcUrls: [mumbai.rpcUrl],
    blockExplorerUrls: [mumbai.explorerUrl],
  },
} as const;

/** The one that this build goes by. */
export const cryptoChain = CryptoChainTable[EnvironmentConfig.environment === 'production' ? 'polygon' : 'mumbai'];

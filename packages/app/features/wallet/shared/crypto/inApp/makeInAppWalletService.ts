import './nodeGlobals';
import { EthereumPrivateKeyProvider } from '@web3auth/ethereum-provider';
import { Web3AuthNoModal } from '@web3auth/no-modal';
import { OpenloginAdapter } from '@web3auth/openlogin-adapter';
import { TorusWalletConnectorPlugin } from '@web3auth/torus-wallet-connector-plugin';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { CryptoChainTable } from '../cryptoChains';
import type { InAppWalletSession, MakeInAppWalletService } from './InAppWalletService';

const { nft, domain, environment, cryptoChains } = EnvironmentConfig;
const { clientId = '', verifier = '' } = nft?.web3auth ?? {};
const isProduction = environment === 'production';
type Network = NonNullable<ConstructorParameters<typeof Web3AuthNoModal>[0]['web3AuthNetwork']>;
const network = (nft?.web3auth.network || (isProduction ? 'mainnet' : 'testnet')) as Network;

const toChainConfig = ({ chainId, rpcUrls, blockExplorerUrls }: (typeof CryptoChainTable)[keyof typeof CryptoChainTable]) => ({
  chainNamespace: 'eip155' as const,
  chainId,
  rpcTarget: rpcUrls[0],
  blockExplorerUrl: blockExplorerUrls[0],
});

export const InAppWalletChainConfig = {
  matic: { ...toChainConfig(CryptoChainTable.polygon), displayName: 'Polygon Mainnet', ticker: 'MATIC', tickerName: 'Matic' },
  mumbai: {
    ...toChainConfig(CryptoChainTable.mumbai),
    displayName: cryptoChains.mumbai.chainName || 'Polygon Testnet (Mumbai)',
    ticker: cryptoChains.mumbai.currency || 'MUMBAI',
    tickerName: cryptoChains.mumbai.currency || 'Mumbai',
  },
};

/**
 * Web3Auth reads the service's answer from the page's URL, and would accept any session that a link puts there. So the URL holds
 * the answer and nothing else, and only while Web3Auth reads it.
 */
class ReturningAdapter extends OpenloginAdapter {
  constructor(
    readonly takeAnswer: () => string | null,
    ...options: ConstructorParameters<typeof OpenloginAdapter>
  ) {
    super(...options);
  }

  override async init(options: Parameters<OpenloginAdapter['init']>[0]) {
    const start = (answer: string) => {
      const { href, pathname } = window.location;
      const { state } = window.history;
      window.history.replaceState(state, '', pathname + answer);
      // It reads the URL synchronously.
      const started = super.init(options);
      window.history.replaceState(state, '', href);
      return started;
    };
    const answer = this.takeAnswer();
    // After a refusal Web3Auth would stay unusable; started again without the answer, it allows another try.
    return answer ? start(answer).catch(() => start('')) : start('');
  }
}

/** The real service. Only this file uses its libraries. */
const makeInAppWalletService: MakeInAppWalletService = (takeAnswer) => {
  const chainConfig = InAppWalletChainConfig[isProduction ? 'matic' : 'mumbai'];
  const service = new Web3AuthNoModal({ clientId, chainConfig, web3AuthNetwork: network });
  const walletScreens = new TorusWalletConnectorPlugin({
    torusWalletOpts: { buttonSize: 0 },
    walletInitOptions: {
      enableLogging: true,
      useWalletConnect: true,
      whiteLabel: {
        theme: { isDark: true, colors: { torusBrand1: '#00a8ff' } },
        logoDark: 'https://images.web3auth.io/web3auth-logo-w.svg',
        logoLight: 'https://images.web3auth.io/web3auth-logo-w-light.svg',
      },
    },
  });
  const loginConfig = { jwt: { name: verifier, verifier, typeOfLogin: 'jwt' as const, clientId } };
  const adapter = new ReturningAdapter(takeAnswer, {
    adapterSettings: { clientId, network, uxMode: 'redirect', loginConfig },
    privateKeyProvider: new EthereumPrivateKeyProvider({ config: { chainConfig } }),
  });
  service.configureAdapter(adapter);

  let session: InAppWalletSession | null = null;

  async function readSession() {
    const { provider } = service;
    const { verifierId = '' } = service.connected ? await service.getUserInfo() : {};
    session = provider && verifierId ? { userId: verifierId, ethereum: provider as InAppWalletSession['ethereum'] } : null;
  }

  return {
    async init() {
      try {
        await service.init();
      } catch (cause) {
        // It says in English that its own server can't be reached; this is a word that `showError` knows.
        throw new Error('NETWORK_ERROR', { cause });
      }
      await readSession();
    },
    async connect({ idToken, redirectUrl }) {
      await service.connectTo('openlogin', {
        loginProvider: 'jwt',
        redirectUrl,
        extraLoginOptions: { id_token: idToken, domain, verifierIdField: 'sub', response_type: 'token', scope: 'email' },
      });
      // The page is being left. Back may restore it from the back/forward cache, where Web3Auth would still refuse another try.
      if (adapter.status === 'connecting') adapter.status = 'ready';
    },
    async open() {
      // Not before the user opens the wallet: the plug-in hands its key to a page of its own.
      if (!walletScreens.torusWalletInstance.isLoggedIn) {
        // It belongs to Web3Auth's previous version, which still works but has other types.
        await walletScreens.initWithWeb3Auth(service as unknown as Parameters<typeof walletScreens.initWithWeb3Auth>[0]);
        await walletScreens.connect();
      }
      walletScreens.torusWalletInstance.showWallet('home');
    },
    provider: () => session,
    subscribe(listener) {
      service.on('connected', () => readSession().then(listener));
    },
    async end() {
      await service.logout();
      session = null;
    },
  };
};

export default makeInAppWalletService;

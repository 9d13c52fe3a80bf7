import { Auth, LocalStorageAdapter } from '@web3auth/auth';
import type WsEmbed from '@web3auth/ws-embed';
import { getBytes, Wallet } from 'ethers';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { addDialog, entryKey } from '~/core/router/dialogHistory';
import { onAccountChange } from '~/data/client/account';
import { CryptoChainTable } from '../cryptoChains';
import { alreadyConnected, type InAppWalletSession, type MakeInAppWalletService } from './InAppWalletService';

const { nft, domain, environment, cryptoChains, standIns } = EnvironmentConfig;
const { clientId = '', verifier = '' } = nft?.web3auth ?? {};
const isProduction = environment === 'production';
type Network = ConstructorParameters<typeof Auth>[0]['network'];
const network = (nft?.web3auth.network || (isProduction ? 'mainnet' : 'testnet')) as Network;

const toChainConfig = ({ chainId, rpcUrls, blockExplorerUrls }: (typeof CryptoChainTable)[keyof typeof CryptoChainTable]) => ({
  chainNamespace: 'eip155' as const,
  chainId,
  rpcTarget: rpcUrls[0],
  blockExplorerUrl: blockExplorerUrls[0],
  logo: '',
});

const InAppWalletChainConfig = {
  matic: { ...toChainConfig(CryptoChainTable.polygon), displayName: 'Polygon Mainnet', ticker: 'MATIC', tickerName: 'Matic' },
  mumbai: {
    ...toChainConfig(CryptoChainTable.mumbai),
    displayName: cryptoChains.mumbai.chainName || 'Polygon Testnet (Mumbai)',
    ticker: cryptoChains.mumbai.currency || 'MUMBAI',
    tickerName: cryptoChains.mumbai.currency || 'Mumbai',
  },
};
const chain = InAppWalletChainConfig[isProduction ? 'matic' : 'mumbai'];

/** Web3Auth's own errors are in English; this is a word that `showError` knows. */
const networkError = (cause: unknown) => new Error('NETWORK_ERROR', { cause });

/** The real service. Only this file uses its libraries. */
const makeInAppWalletService: MakeInAppWalletService = (takeAnswer) => {
  const auth = new Auth({
    clientId,
    network,
    uxMode: 'redirect',
    authConnectionConfig: [{ authConnection: 'custom', authConnectionId: verifier, clientId }],
    sessionTime: 24 * 60 * 60,
    // Its default is a cookie, which the browser would send to the page's own server.
    storage: { refreshToken: new LocalStorageAdapter() },
    sdkUrl: standIns.inAppWallet,
    storageServerUrl: standIns.inAppWallet,
    citadelServerUrl: standIns.inAppWallet,
  });
  const listeners: (() => void)[] = [];
  let session: InAppWalletSession | null = null;
  let walletPage: WsEmbed | undefined;

  /**
   * Web3Auth reads the service's answer from the page's URL, and would accept any session that a link puts there. So the URL holds
   * the answer and nothing else, and only while Web3Auth reads it.
   */
  function startAuth() {
    const { href, pathname } = window.location;
    const { state } = window.history;
    window.history.replaceState(state, '', pathname + (takeAnswer() ?? ''));
    // It reads the URL synchronously.
    const started = auth.init();
    window.history.replaceState(state, '', href);
    return started;
  }

  /** The wallet signs on this device. ethers makes only these requests for a signature. */
  function createProvider(): InAppWalletSession['ethereum'] {
    const wallet = new Wallet(auth.privKey);
    const answers: Record<string, (params: string[]) => unknown> = {
      eth_accounts: () => [wallet.address],
      eth_chainId: () => chain.chainId,
      personal_sign: ([message = '']) => wallet.signMessage(getBytes(message)),
    };
    return { request: async ({ method, params }) => answers[method]?.(params as string[]) };
  }

  async function openWalletPage() {
    const { default: WsEmbed } = await import('@web3auth/ws-embed');
    const page = new WsEmbed({ web3AuthClientId: clientId, web3AuthNetwork: network });
    const started = page.init({
      loginMode: 'plugin',
      chains: [chain],
      chainId: chain.chainId,
      whiteLabel: {
        showWidgetButton: false,
        mode: 'dark',
        theme: { primary: '#00a8ff' },
        logoDark: 'https://images.web3auth.io/web3auth-logo-w.svg',
        logoLight: 'https://images.web3auth.io/web3auth-logo-w-light.svg',
      },
      walletUrls: standIns.inAppWallet ? { production: { url: standIns.inAppWallet } } : undefined,
    });
    try {
      // It waits for ever if the page can't be loaded.
      await Promise.race([started, new Promise((_, reject) => setTimeout(reject, 30_000))]);
      page.setAccessTokenProvider(async ({ forceRefresh }) => {
        if (forceRefresh) await auth.refreshSession();
        return auth.getAccessToken();
      });
      const { idToken = '' } = await auth.getUserInfo();
      const { sessionId, sessionNamespace } = auth;
      await page.connectWithSession({ sessionId, sessionNamespace, idToken });
    } catch (cause) {
      page.clearInit();
      throw networkError(cause);
    }
    return page;
  }

  async function end() {
    if (!session) return;
    session = null;
    const page = walletPage;
    walletPage = undefined;
    void page?.showWalletUi({ show: false });
    await Promise.allSettled([auth.logout(), page?.cleanUp()]);
    // If its logout fails, `cleanUp` leaves the frame there.
    page?.clearInit();
  }
  // Otherwise the page that shows the wallet would keep the session after a sign-out.
  onAccountChange((_account, ended) => void (ended && end()));

  /** The wallet is a frame above the application. Back closes it like a dialog, and a click outside of it shows that it is closed. */
  function closeOnBack() {
    function close() {
      removeDialog();
      document.removeEventListener('click', close, true);
      void walletPage?.showWalletUi({ show: false });
    }
    const removeDialog = addDialog({ pathname: window.location.pathname, key: entryKey() }, close);
    document.addEventListener('click', close, true);
  }

  return {
    async init() {
      // Web3Auth throws after a refusal, and is ready for another try.
      await startAuth().catch(() => undefined);
      const userId = auth.state.userInfo?.userId;
      if (!auth.privKey || !userId) return;
      session = { userId, ethereum: createProvider() };
      for (const listener of listeners) listener();
    },
    async connect({ idToken, redirectUrl }) {
      if (auth.sessionId) throw new Error(alreadyConnected);
      auth.options.redirectUrl = redirectUrl;
      const extraLoginOptions = { id_token: idToken, domain, userIdField: 'sub', response_type: 'token', scope: 'email' };
      await auth.login({ authConnection: 'custom', authConnectionId: verifier, extraLoginOptions }).catch((cause) => {
        throw networkError(cause);
      });
    },
    async open() {
      const { href } = window.location;
      // Not before the user opens the wallet: its page gets the session.
      walletPage ??= await openWalletPage();
      // Loading takes a while, and the user may have left.
      if (window.location.href !== href) return;
      void walletPage.showWalletUi({ show: true });
      closeOnBack();
    },
    // Web3Auth also ends the session if it can't refresh its token.
    provider: () => (auth.sessionId ? session : null),
    subscribe: (listener) => void listeners.push(listener),
    end,
  };
};

export default makeInAppWalletService;

import { beforeEach, expect, test, vi } from 'vitest';
import makeInAppWalletService from './makeInAppWalletService';

/** What the mocked libraries receive and do. */
const service = vi.hoisted(() => ({
  given: {} as Record<string, unknown>,
  /** What the adapter finds in the URL each time it starts. */
  read: [] as object[],
  userId: '',
  /** The calls of the plug-in that shows the wallet. */
  pluginCalls: [] as string[],
}));

vi.mock('~/core/config/EnvironmentConfig', async (load) => {
  const original = await load<typeof import('~/core/config/EnvironmentConfig')>();
  const web3auth = { clientId: 'client', verifier: 'verifier' };
  return { EnvironmentConfig: { ...original.EnvironmentConfig, nft: { web3auth } } };
});
vi.mock('@web3auth/no-modal', () => ({
  Web3AuthNoModal: class {
    adapter: { init: () => Promise<void>; status?: string } | undefined;
    provider = { request: async () => null };
    constructor(options: unknown) {
      service.given.client = options;
    }
    get connected() {
      return !!service.userId;
    }
    configureAdapter(adapter: NonNullable<typeof this.adapter>) {
      this.adapter = adapter;
    }
    on() {}
    init = () => this.adapter?.init().catch(() => undefined);
    getUserInfo = async () => ({ verifierId: service.userId });
    async connectTo(...login: unknown[]) {
      if (this.adapter?.status === 'connecting') throw new Error('Already connecting');
      Object.assign(this.adapter ?? {}, { status: 'connecting' });
      service.given.login = login;
    }
  },
}));
vi.mock('@web3auth/openlogin-adapter', async () => {
  // The adapter's own way to read the URL.
  const { getHashQueryParams } = await vi.importActual<typeof import('@toruslabs/openlogin')>('@toruslabs/openlogin');
  return {
    OpenloginAdapter: class {
      constructor({ adapterSettings }: { adapterSettings: unknown }) {
        service.given.adapter = adapterSettings;
      }
      async init() {
        const found = getHashQueryParams(true);
        service.read.push(found);
        if (found.error) throw new Error(found.error);
        service.userId = found.sessionId ?? '';
      }
    },
  };
});
vi.mock('@web3auth/ethereum-provider', () => ({ EthereumPrivateKeyProvider: class {} }));
vi.mock('@web3auth/torus-wallet-connector-plugin', () => ({
  TorusWalletConnectorPlugin: class {
    constructor(options: unknown) {
      service.given.screens = options;
    }
    torusWalletInstance = {
      isLoggedIn: false,
      showWallet: (path: string) => service.pluginCalls.push(path),
    };
    initWithWeb3Auth = async () => void service.pluginCalls.push('start');
    async connect() {
      service.pluginCalls.push('key');
      this.torusWalletInstance.isLoggedIn = true;
    }
  },
}));

beforeEach(() => {
  Object.assign(service, { read: [], userId: '', pluginCalls: [] });
});

test('the service gets the settings and the sign-in of the user', async () => {
  const made = makeInAppWalletService(() => null);
  await made.connect({ idToken: 'token', redirectUrl: 'http://localhost/wallet' });
  const jwt = { name: 'verifier', verifier: 'verifier', typeOfLogin: 'jwt', clientId: 'client' };
  expect(service.given).toMatchObject({
    client: { clientId: 'client', chainConfig: { chainNamespace: 'eip155', chainId: '0x89', ticker: 'MATIC' } },
    adapter: { clientId: 'client', network: 'mainnet', uxMode: 'redirect', loginConfig: { jwt } },
    screens: { torusWalletOpts: { buttonSize: 0 }, walletInitOptions: { useWalletConnect: true, enableLogging: true } },
    login: [
      'openlogin',
      {
        loginProvider: 'jwt',
        redirectUrl: 'http://localhost/wallet',
        extraLoginOptions: {
          id_token: 'token',
          domain: 'localhost',
          verifierIdField: 'sub',
          response_type: 'token',
          scope: 'email',
        },
      },
    ],
  });
});

test('after Back from the page of the service, which finds this one as it was, a wallet can still be made', async () => {
  const made = makeInAppWalletService(() => null);
  const login = { idToken: 'token', redirectUrl: 'http://localhost/wallet' };
  await made.connect(login);
  await made.connect(login);
});

test('the wallet is shown once its page has the key, which stays here until then', async () => {
  const made = makeInAppWalletService(() => null);
  await made.init();
  expect(service.pluginCalls).toEqual([]);
  await made.open();
  await made.open();
  expect(service.pluginCalls).toEqual(['start', 'key', 'home', 'home']);
});

test('the network and the chain of a staging build come from its settings', async () => {
  vi.resetModules();
  const { EnvironmentConfig } = await import('~/core/config/EnvironmentConfig');
  const { polygon, mumbai } = EnvironmentConfig.cryptoChains;
  Object.assign(EnvironmentConfig, {
    environment: 'staging',
    nft: { web3auth: { clientId: 'client', verifier: 'verifier', network: 'sapphire_devnet' } },
    cryptoChains: { polygon, mumbai: { ...mumbai, chainId: '0x13882', chainName: 'Amoy', currency: 'POL' } },
  });
  (await import('./makeInAppWalletService')).default(() => null);
  expect(service.given).toMatchObject({
    client: { web3AuthNetwork: 'sapphire_devnet', chainConfig: { chainId: '0x13882', displayName: 'Amoy', ticker: 'POL' } },
    adapter: { network: 'sapphire_devnet' },
  });
});

const toAnswer = (told: object) => `#b64Params=${btoa(JSON.stringify(told))}`;

test.each([
  ['a wallet made', { sessionId: 'me' }, [{ sessionId: 'me' }], 'me'],
  // The library starts only without that answer, and has to be ready for another try.
  ['a refusal', { error: 'user cancelled' }, [{ error: 'user cancelled' }, {}], undefined],
  ['nothing', null, [{}], undefined],
])('%s on the page of the service is read once, and no session that a link names', async (_, told, read, userId) => {
  const address = `/wallet?sessionId=stranger&tab=nft${toAnswer({ sessionId: 'stranger' })}`;
  window.history.replaceState({ index: 1 }, '', address);
  const made = makeInAppWalletService(() => told && toAnswer(told));
  await made.init();
  expect(service.read).toEqual(read);
  expect(window.location.href).toBe(new URL(address, window.location.origin).href);
  expect(window.history.state).toEqual({ index: 1 });
  expect(made.provider()?.userId).toBe(userId);
});

import { beforeEach, expect, test, vi } from 'vitest';
import makeInAppWalletService from './makeInAppWalletService';

/** What the service's own code is given, and does. */
const service = vi.hoisted(() => ({
  given: {} as Record<string, unknown>,
  /** What its adapter finds in the address each time it starts. */
  read: [] as string[],
  userId: '',
}));

vi.mock('~/core/config/EnvironmentConfig', async (load) => {
  const original = await load<typeof import('~/core/config/EnvironmentConfig')>();
  const web3auth = { clientId: 'client', verifier: 'verifier' };
  return { EnvironmentConfig: { ...original.EnvironmentConfig, nft: { web3auth } } };
});
vi.mock('@web3auth/no-modal', () => ({
  Web3AuthNoModal: class {
    adapter: { init: () => Promise<void> } | undefined;
    provider = { request: async () => null };
    constructor(options: unknown) {
      service.given.client = options;
    }
    get connected() {
      return !!service.userId;
    }
    configureAdapter(adapter: { init: () => Promise<void> }) {
      this.adapter = adapter;
    }
    addPlugin() {}
    on() {}
    init = () => this.adapter?.init().catch(() => undefined);
    getUserInfo = async () => ({ verifierId: service.userId });
    connectTo = async (...login: unknown[]) => void (service.given.login = login);
  },
}));
vi.mock('@web3auth/openlogin-adapter', () => ({
  OpenloginAdapter: class {
    constructor({ adapterSettings }: { adapterSettings: unknown }) {
      service.given.adapter = adapterSettings;
    }
    async init() {
      const { hash } = window.location;
      service.read.push(hash);
      window.history.replaceState(null, '', window.location.pathname);
      if (hash.includes('no')) throw new Error('user cancelled');
      service.userId = hash.slice(1);
    }
  },
}));
vi.mock('@web3auth/ethereum-provider', () => ({ EthereumPrivateKeyProvider: class {} }));
vi.mock('@web3auth/torus-wallet-connector-plugin', () => ({
  TorusWalletConnectorPlugin: class {
    constructor(options: unknown) {
      service.given.screens = options;
    }
  },
}));

beforeEach(() => {
  Object.assign(service, { read: [], userId: '' });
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

test.each([
  ['a wallet made', '#me', ['#me'], 'me'],
  // The library starts only without that answer, and has to be ready for another try.
  ['a no', '#no', ['#no', ''], undefined],
  ['nothing', null, [''], undefined],
])('%s on the page of the service is read once, and stays in no address', async (_, answer, read, userId) => {
  const made = makeInAppWalletService(() => answer);
  await made.init();
  expect(service.read).toEqual(read);
  expect(window.location.hash).toBe('');
  expect(made.provider()?.userId).toBe(userId);
});

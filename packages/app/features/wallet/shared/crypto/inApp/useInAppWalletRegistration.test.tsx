/*
 * Checks when the hook links a wallet, what becomes of the registration mark, and when an error is
 * shown. The tests set `held`, which the mocked service reads at each call, then store and
 * activate a mark and render the hook with `open`. The results are read from `sent`, the message
 * spies and `activeMark`. `inAppWallet` and `registrationMark` are the real modules, so their
 * state outlives a single test.
 */
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AuthContext, type AuthState } from '~/core/auth/useCurrentUser';
import { MessageContext } from '~/core/messages/MessageContext';
import { createGraphqlClient } from '~/data/client/createGraphqlClient';
import { initI18n } from '~/locales/i18n';
import { alreadyConnected, type MakeInAppWalletService } from './InAppWalletService';
import { connectInAppWallet } from './inAppWallet';
import { activateMark, activeMark, createMark, removeMark, storeMark } from './registrationMark';
import { useInAppWalletRegistration } from './useInAppWalletRegistration';

const address = '0xe239cdc5fbe977a8a141B72194D3CF8c41bC5BC6';

/** The session that the service has kept, and how it signs. */
const held = vi.hoisted(() => ({ by: '' as string | null, signature: async () => '0x12', answer: null as string | null }));

// Vitest moves `vi.mock` above the imports, and `held` can be used in here because `vi.hoisted`
// moves it up too. The module's other exports stay real, as `inAppWallet` also needs
// `awaitWalletAnswer`.
vi.mock('~/core/router/urlSecrets', async (load) => ({ ...(await load<object>()), takeWalletAnswer: () => held.answer }));
vi.mock('./makeInAppWalletService', () => {
  const answers: Record<string, () => unknown> = {
    eth_accounts: () => [address],
    eth_chainId: () => '0x89',
    personal_sign: () => held.signature(),
  };
  const make: MakeInAppWalletService = (takeAnswer) => ({
    init: async () => {},
    // `login` swallows this one error, so `connectInAppWallet` carries on without a redirect and
    // activates the mark if a session is held.
    connect: async () => {
      throw new Error(alreadyConnected);
    },
    open() {},
    // `takeAnswer` is called for its side effect: it tells `inAppWallet` whether a session is to
    // be expected. `init` runs once for all tests, while `held.answer` changes between them, so
    // the answer has to be read again here.
    provider: () => (
      takeAnswer(), held.by ? { userId: held.by, ethereum: { request: async ({ method }) => answers[method]?.() } } : null
    ),
    subscribe() {},
    // `getServiceFor` calls this for another user's session; afterwards `provider` returns null,
    // and there is no signer.
    end: async () => {
      held.by = null;
    },
  });
  return { default: make };
});

const preferences = { get: async () => ({ value: null }), set: async () => {}, remove: async () => {} };
const client = createGraphqlClient({ getAccessToken: async () => 'token', preferences });
const sent: string[] = [];
const showError = vi.fn();
const showMessage = vi.fn();

beforeAll(() => initI18n());
beforeEach(() => {
  sent.length = 0;
  vi.clearAllMocks();
  held.signature = async () => '0x12';
  held.answer = null;
  // Clears both the stored mark and the active one, so no test starts with a wallet left to link.
  removeMark();
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    const { operationName } = JSON.parse(body);
    sent.push(operationName);
    // The reply's field is the operation's name with a small first letter: 'AuthorizeWallet' is
    // answered under 'authorizeWallet'.
    const field = operationName[0].toLowerCase() + operationName.slice(1);
    const authToken = {
      __typename: 'WalletAuthToken',
      signatureMessage: '署名\nsign',
      nonce: '1',
      used: true,
      createdAt: 1,
      expiredAt: 2,
    };
    // The same object answers each operation, so it carries the message to sign as well as the
    // fields of a linked wallet.
    const wallet = {
      __typename: 'CryptoWallet',
      address,
      authToken,
      connectedAt: 1,
      status: 'connected',
      walletType: 'web3auth',
    };
    return { json: async () => ({ data: { [field]: wallet } }) };
  });
});

function open(wallet: { isArtist?: boolean; walletAddress?: string; loading?: boolean } = {}) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={{ user: { uid: 'me' } } as AuthState}>
      <MessageContext value={{ showError, showMessage, dismiss() {} }}>
        <ApolloProvider client={client}>{children}</ApolloProvider>
      </MessageContext>
    </AuthContext>
  );
  const refetch = vi.fn(async () => address);
  // `wallet` comes last, so a test overrides only what it names: `{ loading: true }` still has no
  // wallet address.
  const options = { walletAddress: undefined, loading: false, refetch, ...wallet };
  return renderHook(() => useInAppWalletRegistration(options), { wrapper });
}

/**
 * The order counts, since `toEqual` compares it: the message has to be fetched before its
 * signature can be sent.
 */
const asFan = ['GenerateWalletSignatureMessage', 'AuthorizeWallet'];
const asArtist = ['ArtistGenerateWalletSignatureMessage', 'ArtistAuthorizeWallet'];

// The columns are the title, the stored mark, the owner of the service's session, the hook's
// options, the operations expected and the mark left over. The signed-in user is 'me' throughout.
// A mark for another user or role stays, as does one that waits for loading; it is dropped once
// the wallet is linked, another wallet is there, or this user has no session.
test.each([
  ['asked for by the fan', 'fan me', 'me', {}, asFan, null],
  ['asked for by the artist', 'artist me', 'me', { isArtist: true }, asArtist, null],
  ['asked for by the artist, on a screen for fans', 'artist me', 'me', {}, [], 'artist me'],
  ['that nobody has asked for', null, 'me', {}, [], null],
  ['asked for by somebody else', 'fan other', 'other', {}, [], 'fan other'],
  ['of somebody else', 'fan me', 'other', {}, [], null],
  ['agreed to by nobody', 'fan me', null, {}, [], null],
  ['beside another one', 'fan me', 'me', { walletAddress: '0x1' }, [], null],
  ['while another one may still be loading', 'fan me', 'me', { loading: true }, [], 'fan me'],
])('a wallet %s', async (_, mark, owner, wallet, operations, markLeft) => {
  held.by = owner;
  if (mark) storeMark(mark);
  // Has to follow `storeMark`, because it copies what is in the session storage into `activeMark`.
  activateMark();
  open(wallet);
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(operations.length ? 1 : 0));
  await waitFor(() => expect(activeMark()).toBe(markLeft));
  expect(sent).toEqual(operations);
  expect(showError).not.toHaveBeenCalled();
});

test.each([
  ['agreed to, and out of reach: an error is shown', { sessionId: 'x' }, 1],
  ['refused on the service’s page: no error is shown', { error: 'user cancelled' }, 0],
])('a wallet %s', async (_, answer, errors) => {
  held.by = null;
  // Encoded the way `takeAnswer` decodes it. `{ sessionId: 'x' }` has no `error`, so a session is
  // expected, and its absence is reported as one error. With `error` set, the missing signer
  // counts as a refusal and nothing is shown.
  held.answer = `#b64Params=${btoa(JSON.stringify(answer))}`;
  storeMark(createMark('me'));
  activateMark();
  open();
  await waitFor(() => expect(activeMark()).toBeNull());
  expect(showError).toHaveBeenCalledTimes(errors);
});

test('who refuses to sign is asked again only after another tap', async () => {
  held.by = 'me';
  // EIP-1193 gives the code 4001 to a request that the user rejects.
  held.signature = () => Promise.reject(Object.assign(new Error('User rejected the request.'), { code: 4001 }));
  storeMark(createMark('me'));
  activateMark();
  const { rerender } = open();
  await waitFor(() => expect(showError).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ code: 4001 })));
  // Another render must not bring the request back: the mark is gone, and with it the reason to
  // ask.
  rerender();
  expect(activeMark()).toBeNull();

  held.signature = async () => '0x12';
  // Acts as the second tap. The session is still held, so this stores a new mark and activates it
  // at once, and the mounted hook reacts.
  await act(() => connectInAppWallet('token', { userId: 'me' }));
  await waitFor(() => expect(showMessage).toHaveBeenCalledOnce());
  // The refused attempt got as far as the message and sent no authorization; the second sent both
  // operations, which makes three.
  expect(sent).toEqual(['GenerateWalletSignatureMessage', ...asFan]);
});

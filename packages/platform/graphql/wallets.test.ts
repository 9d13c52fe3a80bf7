/*
 * Links wallets to accounts through the API: `request` fetches a message, an ethers wallet signs
 * it, and `authorize` sends the signature back with an address. The tests check that a proper
 * signature links once and for good, and that each flawed one leaves the account without a wallet.
 */
import { Wallet } from 'ethers';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

type Ask = Awaited<ReturnType<typeof platform.signIn>>;

/**
 * Built from fixed keys of 32 bytes, so both wallets have the same address in every run.
 */
const own = new Wallet('cd'.repeat(32));
const foreign = new Wallet('ef'.repeat(32));

async function request(ask: Ask, field = 'generateWalletSignatureMessage') {
  const answer = await ask(`mutation { ${field}(inputs: { cryptoWalletType: metamask }) { authToken { signatureMessage } } }`);
  return answer[field].authToken.signatureMessage as string;
}

/**
 * The address is that of `own` unless stated, so a signature by `foreign` contradicts the address
 * sent with it.
 */
const authorize = (ask: Ask, signature: string, publicAddress: string = own.address) =>
  ask(
    'mutation ($inputs: AuthorizeWalletInput!) { authorizeWallet(inputs: $inputs) { address walletType authToken { used } } }',
    {
      inputs: { publicAddress, signature },
    },
  );

const linked = async (ask: Ask) => (await ask('{ user { cryptoWallet { address walletType } } }')).user.cryptoWallet;

test('a wallet that has signed is the account’s for good', async () => {
  const ask = await platform.signIn('edge');
  const signature = await own.signMessage(await request(ask));
  expect(await authorize(ask, signature)).toEqual({
    authorizeWallet: { address: own.address, walletType: 'metamask', authToken: { used: true } },
  });
  // A valid signature for a fresh message, so only the wallet linked before can be the reason for
  // the refusal.
  const other = await foreign.signMessage(await request(ask));
  await expect(authorize(ask, other, foreign.address)).rejects.toMatchObject({
    extensions: { errorCode: 'WALLET_ALREADY_LINKED' },
  });
  expect(await linked(ask)).toEqual({ address: own.address, walletType: 'metamask' });
});

test.each<[string, (ask: Ask) => Promise<string>]>([
  ["another wallet's signature", async (ask) => foreign.signMessage(await request(ask))],
  ['another text', async (ask) => own.signMessage(`${await request(ask)} `)],
  ['no signature at all', async (ask) => (await request(ask)) && '0x12'],
  ["another account's message", async () => own.signMessage(await request(await platform.signIn('empty')))],
  ["an artist's message for the fan", async (ask) => own.signMessage(await request(ask, 'artistGenerateWalletSignatureMessage'))],
  [
    'an old message',
    async (ask) => {
      const signature = await own.signMessage(await request(ask));
      // Lets 600,000 ms pass after signing; the signature itself is sound, and only the message's
      // age is at fault.
      await platform.control('clock', { advanceMs: 10 * 60_000 });
      return signature;
    },
  ],
])('%s links nothing', async (name, prepare) => {
  // The artist's message is sent to the fan's mutation by the same account, so the refusal comes
  // from the role alone.
  const ask = await platform.signIn(name.startsWith("an artist's") ? 'artist' : 'edge');
  await expect(authorize(ask, await prepare(ask))).rejects.toMatchObject({ extensions: { errorCode: 'WRONG_SIGNATURE' } });
  expect(await linked(ask)).toBeNull();
});

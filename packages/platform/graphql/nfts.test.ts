/*
 * Checks how a fan's copy of an item becomes an NFT: that it needs a wallet, happens once,
 * finishes after a while, and rules out a trade. The tests share one platform, whose data is reset
 * before each of them. They set wallets and move the clock through the platform's control calls,
 * and do the rest through GraphQL as a signed-in fan.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';
import { minute } from '../world/clock.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const mint = `mutation ($inputs: MintItemNftInput!) {
  mintItemNft(inputs: $inputs) { status ownedByUserAddress tokenDetailUri metadata { item { itemSerial { formattedSerialNumber } } } }
}`;
/**
 * The item's id is the copy's id without its last number: n-mint-7 belongs to n-mint.
 */
const inputs = (serialId: string) => ({ inputs: { itemId: serialId.replace(/-\d+$/, ''), serialId } });
/**
 * Writes the wallet straight into the user's record, so no test has to go through connecting one.
 */
const wallet = (id: string, address: string) =>
  platform.control('records', { type: 'User', id, set: { cryptoWallet: { address } } });
/**
 * Has the form of a wallet address: 0x and 40 hexadecimal digits.
 */
const address = `0x${'a1'.repeat(20)}`;

test('a copy becomes an NFT once, and its wallet gets it half a minute later', async () => {
  const ask = await platform.signIn('edge');
  const read =
    '{ portfolio(id: "n-mint") { serials { isNft isProtected nftToken { status ownedByUserAddress tokenDetailUri } } } }';
  // Comes before the wallet is set, and must not leave the copy begun, or both requests below
  // would be refused.
  await expect(ask(mint, inputs('n-mint-7'))).rejects.toMatchObject({ extensions: { errorCode: 'NEED_CRYPTO_WALLET' } });
  await wallet('user-edge', address);

  // Both requests are sent without waiting. allSettled keeps the result of each, where Promise.all
  // would throw at the refused one.
  const both = await Promise.allSettled([ask(mint, inputs('n-mint-7')), ask(mint, inputs('n-mint-7'))]);
  // Either request may win, so the outcomes are sorted before they are compared.
  expect(both.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
  const [begun] = (await ask(read)).portfolio.serials;
  // While the minting runs the copy is already protected, but it isn't an NFT yet and no wallet
  // owns the token.
  expect(begun).toMatchObject({ isNft: false, isProtected: true, nftToken: { status: 'processing', ownedByUserAddress: null } });

  await platform.control('clock', { advanceMs: minute / 2 });
  const [done] = (await ask(read)).portfolio.serials;
  expect(done).toMatchObject({ isNft: true, nftToken: { status: 'completed', ownedByUserAddress: address } });
  expect(await (await fetch(done.nftToken.tokenDetailUri)).text()).toContain(address);
});

test.each([
  ["somebody else's copy", 'n-mint-7', 'NOT_FOUND'],
  ['one without a token id', 'n-mint-1', 'ITEM_NOT_REGISTERED'],
  ['one that failed', 'n-mint-5', 'NFT_ALREADY_ISSUED'],
])('refuses %s', async (_, serialId, errorCode) => {
  // With a wallet in place, the refusal can only come from the copy itself and not from
  // NEED_CRYPTO_WALLET.
  await wallet('user-other', address);
  const ask = await platform.signIn('other');
  await expect(ask(mint, inputs(serialId))).rejects.toMatchObject({ extensions: { errorCode } });
});

test('a copy that became an NFT after it was offered stays with its owner', async () => {
  const rich = await platform.signIn('rich');
  const other = await platform.signIn('other');
  await wallet('user-other', address);
  // Other offers n-mint-2 for a copy that rich owns. At this point the copy is still an ordinary
  // one, so the offer is accepted.
  const { createTradeRequest } = await other(
    `mutation ($inputs: CreateTradeRequestInput!) { createTradeRequest(inputs: $inputs) { id candidates { id } } }`,
    {
      inputs: {
        requestedByUserId: 'user-other',
        candidateUserId: 'user-rich',
        requestItemId: 'plain-03',
        candidateItems: [{ itemId: 'plain-03', serialId: 's-plain-03-1' }],
        providableItems: [{ itemId: 'n-mint', serialId: 'n-mint-2' }],
        requestComment: { content: 'よろしくお願いいたします。' },
      },
    },
  );
  // The copy is minted while the offer is open.
  await other(mint, inputs('n-mint-2'));
  const accept = rich('mutation ($inputs: AcceptTradeRequestInput!) { acceptTradeRequest(inputs: $inputs) { id } }', {
    inputs: { id: createTradeRequest.id, tradeCandidateId: createTradeRequest.candidates[0].id },
  });
  // Tradability is thus checked again on acceptance; the check made for the offer isn't enough.
  await expect(accept).rejects.toMatchObject({ extensions: { errorCode: 'ITEM_NOT_TRADABLE' } });
});

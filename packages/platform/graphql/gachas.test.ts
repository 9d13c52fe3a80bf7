/*
 * Checks draws from gachas through the API: which ones are refused, what a successful one changes,
 * and who can read the resulting order. The refusals compare everything a draw could touch before
 * and after. The tests share one platform, and a reset is requested before each since a draw uses
 * up points and stock.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const roll = `mutation ($gachaId: ID!, $inputs: RollGachaInput!) {
  rollGacha(gachaId: $gachaId, inputs: $inputs) { gachaOrder { id rewardItems { itemId count userItem { number } } rewardAnimation { uri } } }
}`;
/**
 * Covers the payment, its records, the holdings and the stock, so a draw refused halfway through
 * would show up as a difference.
 */
const balances = `{
  prepaidPointBalance { balance }
  user { gachaTicket(id: "organization:org-velmiranoste-001") { available } organizationPortfolios(pageInput: { limit: 100 }) { edges { node { id } } } }
  gacha(id: "g-few") { remainingLimitedItemCount }
  prepaidPointTransactions { edges { node { id } } }
  gachaTicketOrders { edges { node { id } } }
}`;

// Each row gives the reason for the test's title, the account, the gacha, the inputs of the draw
// and the expected error code.
test.each([
  ['too few points', 'edge', 'g-point', { count: 1, rollType: 'prepaid_point' }, 'INSUFFICIENT_PREPAID_POINT_BALANCE'],
  ['too few tickets', 'edge', 'g-ticket', { count: 10, rollType: 'gacha_ticket' }, 'INSUFFICIENT_GACHA_TICKET'],
  ['too few copies left', 'rich', 'g-few', { count: 10, rollType: 'prepaid_point' }, 'NO_ITEM_SET_AVAILABLE'],
  ['a gacha that has ended', 'rich', 'g-old', { count: 1, rollType: 'prepaid_point' }, 'GACHA_CLOSED'],
  ['points where only tickets count', 'rich', 'g-ticket', { count: 1, rollType: 'prepaid_point' }, 'GACHA_CLOSED'],
  ['any other number of draws', 'rich', 'g-point', { count: 3, rollType: 'prepaid_point' }, 'BAD_USER_INPUT'],
])('refuses a draw for %s and leaves everything as it was', async (_, account, gachaId, inputs, errorCode) => {
  const ask = await platform.signIn(account);
  const before = await ask(balances);
  await expect(ask(roll, { gachaId, inputs })).rejects.toMatchObject({ extensions: { errorCode } });
  expect(await ask(balances)).toEqual(before);
});

test('a draw takes the payment, gives the planned items and lowers the stock', async () => {
  // Sets the outcome in advance, since the item drawn could not be compared otherwise.
  await platform.control('records', { type: 'Gacha', id: 'g-few', set: { nextRewards: ['starlight-vega'] } });
  const ask = await platform.signIn('rich');
  const { rollGacha } = await ask(roll, { gachaId: 'g-few', inputs: { count: 1, rollType: 'prepaid_point' } });
  expect(rollGacha.gachaOrder.rewardItems).toEqual([{ itemId: 'starlight-vega', count: 1, userItem: { number: 1 } }]);
  const { prepaidPointBalance, gacha, prepaidPointTransactions } = await ask(
    '{ prepaidPointBalance { balance } gacha(id: "g-few") { remainingLimitedItemCount } prepaidPointTransactions(pageInput: { limit: 1 }) { edges { node { ... on PrepaidPointTransaction { type transactionPrepaidPoint } } } } }',
  );
  // One draw costs 300 points, so 49,700 are left of 50,000.
  expect(prepaidPointBalance.balance).toBe(49_700);
  expect(gacha.remainingLimitedItemCount).toBe(4);
  // The page is limited to one entry, which must be the payment just made. Its amount is negative
  // because points were taken.
  expect(prepaidPointTransactions.edges[0].node).toEqual({ type: 'consume:gacha', transactionPrepaidPoint: -300 });
});

test('nobody reads the order of somebody else', async () => {
  const rich = await platform.signIn('rich');
  const { rollGacha } = await rich(roll, { gachaId: 'g-point', inputs: { count: 1, rollType: 'prepaid_point' } });
  const read = `{ user(id: "user-rich") { gachaOrder(id: "${rollGacha.gachaOrder.id}") { id } } }`;
  // The owner reads the order first. This shows that the query works, so the null below comes from
  // the other account and not from a wrong id.
  expect((await rich(read)).user.gachaOrder).not.toBeNull();
  expect((await (await platform.signIn('edge'))(read)).user.gachaOrder).toBeNull();
});

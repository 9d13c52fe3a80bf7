/*
 * Checks the purchase of items with points: each reason to refuse, the payment and numbering of
 * copies, and the limit per fan. Each test puts its own variant of one item on sale under the id
 * "sold", then buys through the mutation and reads back what the fan has. The platform is reset
 * before each test, so balances and copies start afresh.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

/**
 * Of 100 copies 98 are gone, which leaves 2: enough for the successful purchase below, and one too
 * few for the case that asks for 3.
 */
const item = {
  artistId: 'artist-1',
  title: '売り物',
  type: 'image',
  isPublished: true,
  salesStatus: 'active',
  price: 100,
  issuedNumber: 100,
  purchasedNumber: 98,
  createdAt: 0,
};

let platform: Awaited<ReturnType<typeof startForTest>>;
/**
 * Writes the item under the same id each time, with the given fields replacing the defaults.
 */
const sell = (set: object = {}) => platform.control('records', { type: 'Item', id: 'sold', set: { ...item, ...set } });
beforeAll(async () => {
  platform = await startForTest();
});
beforeEach(() => platform.control('reset'));
afterAll(() => platform.close());

const buy = `mutation ($count: Int, $price: Int) {
  purchaseItemByPoint(itemId: "sold", purchaseNumber: $count, prepaidPoint: $price) {
    price userId item { purchasedNumber purchasedByPointNumber }
  }
}`;
/**
 * Everything that a purchase would change for the fan: balance, latest transaction, orders and
 * copies. Comparing it before and after shows whether a refusal left traces.
 */
const belongings = `{
  prepaidPointBalance { balance }
  prepaidPointTransactions(pageInput: { limit: 1 }) { edges { node { ... on PrepaidPointTransaction { type transactionPrepaidPoint } } } }
  userItemOrders { edges { node { id } } }
  portfolio(id: "sold") { number serials { formattedSerialNumber } }
}`;

// Each case departs from a valid purchase in one respect, so the code it expects belongs to that
// reason. In the last one, 2 copies at 150 cost 300 points, more than the fan has.
test.each<[string, object, { count: number; price: number }, string]>([
  ['a stopped sale', { salesStatus: 'stopped' }, { count: 1, price: 100 }, 'ITEM_NOT_ON_SALE'],
  ['goods after their deadline', { receptionPeriod: { startedAt: 0, endedAt: 1 } }, { count: 1, price: 100 }, 'ITEM_NOT_ON_SALE'],
  ['an item to come', { publishedAt: Date.now() + 60_000 }, { count: 1, price: 100 }, 'NOT_FOUND'],
  ['no copy', {}, { count: 0, price: 100 }, 'BAD_USER_INPUT'],
  ['an old price', {}, { count: 1, price: 99 }, 'ITEM_PRICE_CHANGED'],
  ['more than the limit', { purchaseLimitByUser: 1 }, { count: 2, price: 100 }, 'PURCHASE_LIMIT_EXCEEDED'],
  ['more than are left', {}, { count: 3, price: 100 }, 'ITEM_SOLD_OUT'],
  ['a fan who is no member', { isPremium: true }, { count: 1, price: 100 }, 'NEED_PATRON'],
  ['an NFT without a wallet', { chains: [{ chainName: 'polygon', royalty: 5 }] }, { count: 1, price: 100 }, 'NEED_CRYPTO_WALLET'],
  ['one point short', { price: 150 }, { count: 2, price: 150 }, 'INSUFFICIENT_PREPAID_POINT_BALANCE'],
])('refuses %s and leaves everything as it was', async (_, set, variables, errorCode) => {
  await sell(set);
  const ask = await platform.signIn('edge');
  // Read after the item is on sale and before the attempt, so that the attempt is the only
  // difference.
  const before = await ask(belongings);
  await expect(ask(buy, variables)).rejects.toMatchObject({ extensions: { errorCode } });
  expect(await ask(belongings)).toEqual(before);
});

test('a member pays for copies, which are counted and numbered on, and the last one is sold once', async () => {
  // A limit of 3 allows the 2 copies, and the premium item requires the buyer to be a member.
  await sell({ purchaseLimitByUser: 3, isPremium: true });
  // A copy numbered 98 already exists, so the next ones have to be 99 and 100.
  await platform.control('records', {
    type: 'ItemSerial',
    id: 'older',
    set: { itemId: 'sold', serialNumber: 98, ownerId: 'fan-01' },
  });
  const [rich, edge] = [await platform.signIn('rich'), await platform.signIn('edge')];
  const bought = await rich(buy, { count: 2, price: 100 });
  expect(bought.purchaseItemByPoint).toEqual({
    price: 100,
    userId: 'user-rich',
    item: { purchasedNumber: 100, purchasedByPointNumber: 2 },
  });
  // Two copies at 100 cost 200 points, entered as one transaction; 49,800 are left of 50,000.
  expect(await rich(belongings)).toMatchObject({
    prepaidPointBalance: { balance: 49_800 },
    prepaidPointTransactions: { edges: [{ node: { type: 'consume:purchase', transactionPrepaidPoint: -200 } }] },
    portfolio: { number: 2, serials: [{ formattedSerialNumber: '#99' }, { formattedSerialNumber: '#100' }] },
  });
  // This fan isn't a member either, so the code also shows that stock is checked before
  // membership.
  await expect(edge(buy, { count: 1, price: 100 })).rejects.toMatchObject({ extensions: { errorCode: 'ITEM_SOLD_OUT' } });
});

test('only what was bought counts towards the limit', async () => {
  // A price of 0 lets a fan without points buy, so that only the limit can stop them.
  await sell({ purchaseLimitByUser: 1, price: 0 });
  // A copy without an owner, which the fan obtains by its id instead of buying it.
  await platform.control('records', {
    type: 'ItemSerial',
    id: 'code',
    set: { itemId: 'sold', serialNumber: 1, ownerId: null, usedAt: null },
  });
  const empty = await platform.signIn('empty');
  await empty('mutation { obtainSerial(itemId: "sold", serialId: "code") { id } }');
  const { purchaseItemByPoint } = await empty(buy, { count: 1, price: 0 });
  // The fan now has two copies, but the count is 1, because the obtained one isn't a purchase.
  expect(purchaseItemByPoint.item.purchasedByPointNumber).toBe(1);
  // A free purchase leaves no entry in the history of points.
  expect((await empty(belongings)).prepaidPointTransactions.edges).toEqual([]);
  // The first purchase used up the limit of 1, so a second is refused even at no cost.
  await expect(empty(buy, { count: 1, price: 0 })).rejects.toMatchObject({
    extensions: { errorCode: 'PURCHASE_LIMIT_EXCEEDED' },
  });
});

/*
 * Pins down the rules for buying a store item without rendering anything. Each case spreads its
 * own fields over one small base item, so a row shows just what makes it differ. The cases cover
 * the button's label and state, the number of copies on offer, the point check at its boundary,
 * and the items that get no button.
 */
import { expect, test } from 'vitest';
import { SalesStatus } from '~/data/types/schema.generated';
import { countPurchasable, decidePurchase, lacksPoints } from './decidePurchase';

const item = { price: 300, salesStatus: SalesStatus.Active };
/**
 * decidePurchase only looks at whether chains is there, so the content of the entry doesn't
 * matter.
 */
const nft = { chains: [{ chainName: 'polygon' }] };

// Each row runs with the wallet missing, which shows that this blocks NFT items alone. The last
// row is free and sold out too, yet still expects openPurchase: the wallet check has to come
// before the stock check.
test.each([
  ['for points', item, 'openPurchase', true],
  ['for nothing', { ...item, price: 0 }, 'openAcquire', true],
  ['the last copy', { ...item, issuedNumber: 100, purchasedNumber: 99 }, 'openPurchase', true],
  ['no copy left', { ...item, issuedNumber: 100, purchasedNumber: 100 }, 'soldOut', false],
  ['without an edition size', { ...item, issuedNumber: 0, purchasedNumber: 100 }, 'openPurchase', true],
  ['one below the limit', { ...item, purchaseLimitByUser: 3, purchasedByPointNumber: 2 }, 'openPurchase', true],
  ['at the limit', { ...item, purchaseLimitByUser: 3, purchasedByPointNumber: 3 }, 'purchased', false],
  ['free, at the limit', { ...item, price: 0, purchaseLimitByUser: 1, purchasedByPointNumber: 1 }, 'earned', false],
  ['one that is not published', { ...item, isPublished: false }, 'openPurchase', false],
  ['an NFT item before all else', { ...item, price: 0, nft, issuedNumber: 1, purchasedNumber: 1 }, 'openPurchase', false],
] as const)('%s', (_, given, label, isEnabled) => {
  expect(decidePurchase(given, true)).toEqual({ label, isEnabled });
});

// The smaller of two numbers wins: 50 issued less 46 sold leaves 4, far below the limit of
// 100,000. In the last row 1 - 2 gives -1, which is raised to 0.
test.each([
  ['without a limit', {}, 10],
  ['what the limit still allows', { purchaseLimitByUser: 5, purchasedByPointNumber: 2 }, 3],
  ['no more than are left', { purchaseLimitByUser: 100_000, issuedNumber: 50, purchasedNumber: 46 }, 4],
  ['none of what is sold out', { issuedNumber: 50, purchasedNumber: 50 }, 0],
  ['none after more than the limit allows by now', { purchaseLimitByUser: 1, purchasedByPointNumber: 2 }, 0],
])('copies to buy: %s', (_, given, count) => {
  expect(countPurchasable({ ...item, ...given })).toBe(count);
});

// Three copies at 300 cost 900. A balance of 900 is enough because the comparison is strict; 899
// isn't.
test('points that are just enough buy all copies', () => {
  expect([lacksPoints(300, 3, 900), lacksPoints(300, 3, 899)]).toEqual([false, true]);
});

test.each([
  ['a stopped sale', { ...item, salesStatus: SalesStatus.Stopped }],
  ['an item that was never for sale', { ...item, price: null }],
  ['goods whose delivery can no longer be asked for', { ...item, receptionPeriod: { endedAt: Date.now() - 1 } }],
])('%s has no button', (_, given) => {
  expect(decidePurchase(given, false)).toBeNull();
});

// @vitest-environment jsdom
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { lastBuyerKey } from '~/core/storage/lastBuyerKey';
import { initI18n } from '~/locales/i18n';
import { purchaseInAppProduct, UnconfirmedPurchase } from './purchaseInAppProduct';

/**
 * Hoisted because `vi.mock` is moved above the imports, and its factory uses this function.
 */
const purchaseStoreProduct = vi.hoisted(() => vi.fn());
vi.mock('@revenuecat/purchases-capacitor', () => ({
  PRODUCT_CATEGORY: {},
  Purchases: {
    isConfigured: async () => ({ isConfigured: true }),
    logIn: async () => undefined,
    // One empty product is enough to get past the check for a missing product.
    getProducts: async () => ({ products: [{}] }),
    purchaseStoreProduct,
  },
}));

beforeAll(() => initI18n());
beforeEach(() => localStorage.clear());

// Code 1 is among those after which nothing was bought, so "earlier" is put back. Codes 2 and 10
// are not, so the error is an `UnconfirmedPurchase` and "fan" stays.
test.each([
  ['cancelled', '1', false, 'earlier'],
  ['a problem in the store', '2', true, 'fan'],
  ['a network error', '10', true, 'fan'],
])('%s: whether the purchase may follow, and who bought last', async (_, code, isOpen, lastBuyer) => {
  localStorage.setItem(lastBuyerKey, 'earlier');
  purchaseStoreProduct.mockRejectedValue({ code });
  const error = await purchaseInAppProduct('pack', 'key', 'fan').catch((reason: unknown) => reason);
  expect(error instanceof UnconfirmedPurchase).toBe(isOpen);
  expect(localStorage.getItem(lastBuyerKey)).toBe(lastBuyer);
});

// With the storage empty, there is no earlier buyer to put back, so the id written before the
// purchase remains.
test('a first buyer is remembered though the store says "cancelled": the payment may follow', async () => {
  purchaseStoreProduct.mockRejectedValue({ code: '1' });
  await expect(purchaseInAppProduct('pack', 'key', 'fan')).rejects.toThrow();
  expect(localStorage.getItem(lastBuyerKey)).toBe('fan');
});

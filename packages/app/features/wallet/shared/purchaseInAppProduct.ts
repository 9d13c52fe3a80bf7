import { captureError } from '~/core/reports/captureError';

/**
 * Buys a product of the platform's store for a user. Resolves when the store has the purchase;
 * the back end learns of it from the store, a little later.
 */
export async function purchaseInAppProduct(productId: string, apiKey: string, appUserID: string, isSubscription = false) {
  const { PRODUCT_CATEGORY, Purchases } = await import('@revenuecat/purchases-capacitor');
  const { isConfigured } = await Purchases.isConfigured();
  if (isConfigured) await Purchases.logIn({ appUserID });
  else await Purchases.configure({ apiKey, appUserID });
  const type = isSubscription ? PRODUCT_CATEGORY.SUBSCRIPTION : PRODUCT_CATEGORY.NON_SUBSCRIPTION;
  const { products } = await Purchases.getProducts({ productIdentifiers: [productId], type });
  const [product] = products;
  if (!product) {
    captureError(new Error(`The store has no product "${productId}".`), 'purchaseInAppProduct');
    throw new Error(''); // a failure without words is told in the fan's own
  }
  await Purchases.purchaseStoreProduct({ product });
}

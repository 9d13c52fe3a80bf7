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
  if (!product) throw new Error(`The store has no product "${productId}".`);
  await Purchases.purchaseStoreProduct({ product });
}

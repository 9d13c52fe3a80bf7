import { captureError } from '~/core/reports/captureError';
import { lastBuyerKey } from '~/core/storage/lastBuyerKey';
import { i18n } from '~/locales/i18n';

/** The plug-in's codes after which nothing was bought: cancelled, not allowed, invalid, not for sale, no permission. */
const nothingBought = ['1', '3', '4', '5', '19'];

/** The outcome is unknown: the store may have the money, or get it later, such as when a parent agrees. */
export class UnconfirmedPurchase extends Error {}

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
    throw new Error(''); // without a message, the default one is shown
  }
  const lastBuyer = localStorage.getItem(lastBuyerKey);
  // Before the purchase, since the phone may end the application meanwhile.
  localStorage.setItem(lastBuyerKey, appUserID);
  await Purchases.purchaseStoreProduct({ product }).catch((cause) => {
    if (nothingBought.includes(cause.code)) {
      // The first buyer stays: an iPhone without a valid card says "cancelled", and the payment follows once there is one.
      if (lastBuyer) localStorage.setItem(lastBuyerKey, lastBuyer);
      // The plug-in's own words are English.
      throw new Error(i18n.t('nothingBought'), { cause });
    }
    throw new UnconfirmedPurchase(i18n.t('purchaseUnconfirmed'), { cause });
  });
}

import { lastBuyerKey } from '~/core/storage/lastBuyerKey';

/**
 * Configures the plug-in for purchases in the phone's store. That also finishes purchases which the last visit left open, so it
 * is done at the start and not with the next purchase. Where nobody has bought yet it isn't done: without a user's id the plug-in
 * makes one up, and gives that one the memberships of the phone's store account.
 */
export async function configurePurchases(apiKey: string) {
  const appUserID = apiKey && localStorage.getItem(lastBuyerKey);
  if (!appUserID) return;
  const { Purchases } = await import('@revenuecat/purchases-capacitor');
  // The next purchase tries again, and shows the error.
  await Purchases.configure({ apiKey, appUserID }).catch(() => undefined);
}

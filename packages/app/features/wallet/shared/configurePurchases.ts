/**
 * Configures the plug-in for purchases in the phone's store. That also finishes purchases which the last visit left open, so it
 * is done at the start and not with the next purchase. A browser has no store and no key, and never loads the plug-in.
 */
export async function configurePurchases(apiKey: string) {
  if (!apiKey) return;
  const { Purchases } = await import('@revenuecat/purchases-capacitor');
  // The next purchase tries again, and shows the error.
  await Purchases.configure({ apiKey }).catch(() => undefined);
}

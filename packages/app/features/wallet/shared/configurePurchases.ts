/**
 * Hands the phone's store service its key. It also finishes purchases that the last visit left open, so it doesn't wait
 * for the next one. A browser has no store and no key, and never loads the service's code.
 */
export async function configurePurchases(apiKey: string) {
  if (!apiKey) return;
  const { Purchases } = await import('@revenuecat/purchases-capacitor');
  // A purchase tries again, and tells the fan.
  await Purchases.configure({ apiKey }).catch(() => undefined);
}

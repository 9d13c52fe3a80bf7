/*
 * Offers two ways to buy a point pack, and the state a screen needs around them. The web path
 * charges through `usePayment` and is over once the charge resolves. The store path marks itself
 * busy, runs the in-app purchase and then raises `completeNativePurchase`, which stays up until
 * the caller lowers it. Both report to analytics after the purchase has resolved, so a rejected
 * one is not reported and its error reaches the caller.
 */
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { choosePerPlatform } from '~/core/device/platform';
import { usePayment } from '~/core/forms/usePayment';
import { useMutation } from '~/data/client/useMutation';
import type { ChargePrepaidPointInput } from '~/data/types/schema.generated';
import { ChargePrepaidPointDocument } from './ChargePrepaidPoint.generated';
import { createPurchaseTransactionId } from './createPurchaseTransactionId';
import { PrepaidPointBalanceDocument } from './PrepaidPointBalance.generated';
import { type PointPack, toPurchaseItem } from './pointPacks';

const { ios, android } = EnvironmentConfig.revenueCatApiKey;

/**
 * Buys points: in a browser with the card on file, on a phone through its store.
 * After a store purchase the points come later: poll the balance every 2 s while `completeNativePurchase` is true,
 * and end that with `setCompleteNativePurchase(false)` once the balance has risen.
 */
export function usePrepaidPointPurchase(uid: string | undefined, platform: string | undefined) {
  const { analytics } = useAnalytics();
  const [chargePrepaidPoint] = useMutation(ChargePrepaidPointDocument, { isPayment: true });
  const [charge, isPaying] = usePayment({
    about: 'points',
    pay: (inputs: ChargePrepaidPointInput, requestId) => chargePrepaidPoint({ variables: { inputs }, requestId }),
    holdings: { query: PrepaidPointBalanceDocument, variables: {} },
  });
  const [isPurchasing, setIsPurchasing] = useState(false);
  const [completeNativePurchase, setCompleteNativePurchase] = useState(false);

  function reportPurchase(pack: PointPack) {
    analytics?.ecommerce({ transaction_id: createPurchaseTransactionId(uid), currency: 'JPY', items: [toPurchaseItem(pack)] });
  }

  async function purchaseByWeb(pack: PointPack) {
    const { id, prepaidPointId, metadata } = pack;
    await charge({ prepaidPointId: prepaidPointId ?? '', purchasablePrepaidPointId: id });
    analytics?.track('click_purchase', { item_id: metadata?.id, item_name: prepaidPointId, platform: metadata?.platform });
    reportPurchase(pack);
  }

  async function purchaseByIosAndAndroid(pack: PointPack) {
    // Loaded on demand, and before the busy flag goes up: if the import fails, there is no flag to
    // lower.
    const { purchaseInAppProduct } = await import('./purchaseInAppProduct');
    setIsPurchasing(true);
    try {
      await purchaseInAppProduct(pack.metadata?.id ?? '', choosePerPlatform({ ios, android, web: '' }), uid ?? '');
    } finally {
      // Lowered on failure too, or `chargeLoading` would stay true. The error still goes on to the
      // caller and skips the lines below, so a failed purchase starts no wait for points.
      setIsPurchasing(false);
    }
    setCompleteNativePurchase(true);
    analytics?.track('click_purchase', { id: pack.id, name: pack.prepaidPointId, platform });
    reportPurchase(pack);
  }

  return {
    purchaseByWeb,
    purchaseByIosAndAndroid,
    completeNativePurchase,
    setCompleteNativePurchase,
    chargeLoading: isPurchasing || isPaying,
  };
}

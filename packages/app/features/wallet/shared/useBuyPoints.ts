/*
 * Holds the chosen pack and the dialog shown for it, and carries out the purchase once it is
 * confirmed. `onChoose` must come before `onBuy`, which does nothing without a pack. The platform
 * picks the way to pay: on the web a mutation charges the card, elsewhere the store takes the
 * payment and the balance is polled for the points.
 */
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { choosePerPlatform, getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { ChargePrepaidPointDocument } from './ChargePrepaidPoint.generated';
import { createPurchaseTransactionId } from './createPurchaseTransactionId';
import { PrepaidPointBalanceDocument } from './PrepaidPointBalance.generated';
import { type PointPack, toPurchaseItem } from './pointPacks';
import { pollUntilCredited } from './pollUntilCredited';
import { purchaseInAppProduct, UnconfirmedPurchase } from './purchaseInAppProduct';

const { ios, android } = EnvironmentConfig.revenueCatApiKey;

/**
 * Buys points, from the choice of a pack to the success message: in a browser with the registered card, on a phone through its
 * store.
 */
export function useBuyPoints() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const platform = getPlatform();
  const [charge] = useMutation(ChargePrepaidPointDocument);
  const [pack, setPack] = useState<PointPack>();
  const [dialog, setDialog] = useState<'confirm' | 'cardMissing' | 'completed' | null>(null);

  async function buyByCard({ id, prepaidPointId, metadata }: PointPack) {
    const inputs = { prepaidPointId: prepaidPointId ?? '', purchasablePrepaidPointId: id };
    await charge({ variables: { inputs }, affectedQuery: { query: PrepaidPointBalanceDocument } });
    analytics?.track('click_purchase', { item_id: metadata?.id, item_name: prepaidPointId, platform: metadata?.platform });
  }

  async function buyInStore({ id, prepaidPointId, metadata }: PointPack) {
    await purchaseInAppProduct(metadata?.id ?? '', choosePerPlatform({ ios, android, web: '' }), user?.uid ?? '');
    // Not awaited: polling can last five minutes, and the success dialog should appear as soon as
    // the store has the purchase.
    void pollUntilCredited();
    analytics?.track('click_purchase', { id, name: prepaidPointId, platform });
  }

  // Other failures are thrown on to the caller and leave the dialog as it is, so the same pack can
  // be confirmed again.
  async function onBuy() {
    if (!pack) return;
    try {
      await (platform === 'web' ? buyByCard(pack) : buyInStore(pack));
      const items = [toPurchaseItem(pack)];
      // Reached only when the payment went through; an unconfirmed one is not reported as a sale.
      analytics?.ecommerce({ transaction_id: createPurchaseTransactionId(user?.uid), currency: 'JPY', items });
      setDialog('completed');
    } catch (error) {
      if (!(error instanceof UnconfirmedPurchase)) throw error;
      // The dialog closes: another confirmation would pay again, since the store has no idempotency keys.
      showError(error);
      // The payment may still go through, so the balance is watched here as after a success.
      void pollUntilCredited();
      setDialog(null);
    }
  }

  return {
    pack,
    dialog,
    // A missing card matters only on the web, for example `web` with `false` gives "cardMissing",
    // while a phone gets "confirm" either way.
    onChoose(next: PointPack, isCardRegistered: boolean) {
      setPack(next);
      setDialog(platform === 'web' && !isCardRegistered ? 'cardMissing' : 'confirm');
    },
    onBuy,
    // The pack stays set; the next `onChoose` replaces it.
    onClose: () => setDialog(null),
  };
}

export type BuyPoints = ReturnType<typeof useBuyPoints>;

import { useEffect, useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getScreen } from '~/core/frame/screenLoader';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { isPaymentPending } from '~/data/client/requestId';
import { useMutation } from '~/data/client/useMutation';
import { whenIdle } from '~/data/whenIdle';
import { createPurchaseTransactionId } from '~/features/wallet/shared/createPurchaseTransactionId';
import { useTranslator } from '~/locales/useTranslator';
import { toStoreAnalyticsItem } from '../shared/toStoreAnalyticsItem';
import { ArtistStoreItemDetailDocument, PurchaseItemByPointDocument } from './ArtistStoreItemDetail.generated';
import { decidePurchase, lacksPoints } from './decidePurchase';
import type { StoreItem } from './useStoreItem';

const { applicationKey } = EnvironmentConfig;

interface BuyItemOptions extends Pick<StoreItem, 'item' | 'purse' | 'refetch'> {
  artistId: string;
  /** The fan owns copies already. */
  hasItem: boolean;
}

/** Buying copies of a store item, or taking them for free, from the tap on its button to the completion screen. */
export function useBuyItem({ item, artistId, purse, hasItem, refetch }: BuyItemOptions) {
  const { t } = useTranslator('storeItemDetail');
  const { showError } = useMessage();
  const { user } = useCurrentUser();
  const { handleLoginModal } = useLoginGuard();
  const { analytics } = useAnalytics();
  const { router, routerPages, generatePath } = useRouter();
  const { isActive, isStillActive } = useActiveScreen();
  const [sendPurchase] = useMutation(PurchaseItemByPointDocument);
  const itemId = item?.id ?? '';
  /** As the confirmation shows it. The price may change meanwhile, and after a lost answer the fan may own the copies. */
  const [order, setOrder] = useState({ price: 0, count: 1, hasItem });
  const [dialog, setDialog] = useState<'confirm' | 'tooFewPoints' | null>(null);
  const itemParameters = { applicationKey, itemId: item?.id, artistId };

  // The dialog stays open until the completion screen is rendered. A fan who goes back before that can buy again.
  useEffect(() => {
    if (isActive) setDialog(null);
  }, [isActive]);

  const needsPoints = item && decidePurchase(item, false)?.isEnabled && lacksPoints(item.price ?? 0, order.count, purse.point);
  // Nothing is left, or the points that were bought on a phone have arrived.
  if (dialog === 'tooFewPoints' && !needsPoints) setDialog(null);

  const variablesFor = (purchaseNumber: number, prepaidPoint: number) => ({ itemId, purchaseNumber, prepaidPoint });
  const isPending = (count: number) => isPaymentPending(PurchaseItemByPointDocument, variablesFor(count, item?.price ?? 0));

  function openDialog(count: number) {
    const price = item?.price;
    if (typeof price !== 'number') return;
    setOrder({ price, count, hasItem });
    // The last points may have paid for a try that was never answered.
    if (lacksPoints(price, count, purse.point) && !isPending(count)) {
      // The fan may have joined, and others bought the last copies, since the page was opened.
      refetch().catch(() => undefined);
      // Points can't be given back.
      if (item?.isPremium && !item.issuedArtist?.patron) return showError(t('needPatronErrorMessage'));
      analytics?.track('error_insufficientPrepaidPoint', {
        ...itemParameters,
        prepaidPointId: purse.prepaidPointId,
        name: 'itemDetail',
      });
      return setDialog('tooFewPoints');
    }
    whenIdle(() => getScreen('StoreItemPurchaseCompleteContainer').prefetch());
    setDialog('confirm');
  }

  async function onBuy() {
    if (!item) return;
    const { price, count } = order;
    const affectedQuery = { query: ArtistStoreItemDetailDocument, variables: { id: itemId } };
    await sendPurchase({ variables: variablesFor(count, price), affectedQuery });
    analytics?.ecommerce({
      transaction_id: createPurchaseTransactionId(user?.uid),
      currency: 'JPY',
      value: price * count,
      items: [{ ...toStoreAnalyticsItem({ ...item, price }, artistId), item_category4: '1', quantity: count }],
    });
    // A fan who has left meanwhile isn't pulled away from the next screen. The copies are theirs all the same.
    if (isStillActive()) router.push(generatePath(routerPages.StoreItemPurchaseComplete, { artistId, itemId: item.id }));
  }

  return {
    ...order,
    dialog,
    isPending,
    onAsk: (count: number) => handleLoginModal(() => openDialog(count)),
    onBuy,
    onRefusal: () => setDialog(null),
    onClose() {
      const shortage = dialog === 'tooFewPoints' && { prepaidPointId: purse.prepaidPointId };
      analytics?.track('click_cancel', {
        ...itemParameters,
        ...shortage,
        type: 'modal',
        name: shortage ? 'itemDetailPoint' : 'itemDetailConfirm',
      });
      setDialog(null);
    },
    onGetPoints() {
      analytics?.track('click_getPrepaidPoint', {
        ...itemParameters,
        prepaidPointId: purse.prepaidPointId,
        type: 'modal',
        name: 'itemDetail',
      });
    },
  };
}

export type BuyItem = ReturnType<typeof useBuyItem>;

import { useEffect, useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { usePayment } from '~/core/forms/usePayment';
import { getScreen } from '~/core/frame/screenLoader';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { OperationError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { whenIdle } from '~/data/whenIdle';
import { createPurchaseTransactionId } from '~/features/wallet/shared/createPurchaseTransactionId';
import { useTranslator } from '~/locales/useTranslator';
import { toStoreAnalyticsItem } from '../shared/toStoreAnalyticsItem';
import { PurchaseItemByPointDocument, StoreItemHoldingsDocument } from './ArtistStoreItemDetail.generated';
import type { StoreItem } from './useStoreItem';

const { applicationKey } = EnvironmentConfig;

interface BuyItemOptions extends Pick<StoreItem, 'item' | 'purse'> {
  artistId: string;
  /** The item may have changed, or have been sold out. */
  onFailure: () => unknown;
}

/**
 * Buying copies of a store item, or taking them for free, from the tap on its button to the complete screen.
 * From the fan's yes until that screen takes this one's place nothing else can be bought; only a failure ends that sooner.
 */
export function useBuyItem({ item, artistId, purse, onFailure }: BuyItemOptions) {
  const { user } = useCurrentUser();
  const { handleLoginModal } = useLoginGuard();
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const { t } = useTranslator('storeItemDetail');
  const { router, routerPages, generatePath } = useRouter();
  const { onScreen, isOnScreen } = useOnScreen();
  const [sendPurchase] = useMutation(PurchaseItemByPointDocument, { isPayment: true });
  const itemId = item?.id ?? '';
  const [pay, isWaiting, readUntold] = usePayment({
    about: `item ${itemId}`,
    pay: ({ purchaseNumber }: { purchaseNumber: number }, requestId, prepaidPoint: number) =>
      sendPurchase({ variables: { itemId, purchaseNumber, prepaidPoint }, requestId }),
    holdings: { query: StoreItemHoldingsDocument, variables: { id: itemId } },
  });
  /** As the confirmation shows them. The item's price may change meanwhile, and nobody pays one they haven't seen. */
  const [order, setOrder] = useState({ price: 0, count: 1 });
  const [dialog, setDialog] = useState<'confirm' | 'tooFewPoints' | null>(null);
  const [isBuying, setIsBuying] = useState(false);
  const about = { applicationKey, itemId: item?.id, artistId };

  // Whoever comes back before the complete screen could be drawn finds this one ready for the next purchase.
  useEffect(() => {
    if (!onScreen) return;
    setDialog(null);
    setIsBuying(false);
  }, [onScreen]);

  function ask(count: number) {
    const price = item?.price;
    if (typeof price !== 'number') return;
    const isUntold = readUntold().some(({ wish }) => wish.purchaseNumber === count);
    if (price * count > purse.point && !isUntold) {
      analytics?.track('error_insufficientPrepaidPoint', {
        ...about,
        prepaidPointId: purse.prepaidPointId,
        name: 'itemDetail',
      });
      return setDialog('tooFewPoints');
    }
    whenIdle(() => getScreen('StoreItemPurchaseCompleteContainer').prefetch());
    setOrder({ price, count });
    setDialog('confirm');
  }

  async function onBuy() {
    if (!item) return;
    const { price, count } = order;
    setIsBuying(true);
    try {
      await pay({ purchaseNumber: count }, price);
    } catch (error) {
      const isForMembers = error instanceof OperationError && error.errorCode === 'NEED_PATRON';
      showError(isForMembers ? t('needPatronErrorMessage') : error);
      setDialog(null);
      setIsBuying(false);
      onFailure();
      return;
    }
    analytics?.ecommerce({
      transaction_id: createPurchaseTransactionId(user?.uid),
      currency: 'JPY',
      value: price * count,
      items: [{ ...toStoreAnalyticsItem({ ...item, price }, artistId), item_category4: '1', quantity: count }],
    });
    // Whoever has left meanwhile isn't pulled away; the copies are theirs all the same.
    if (isOnScreen()) router.push(generatePath(routerPages.StoreItemPurchaseComplete, { artistId, itemId: item.id }));
  }

  return {
    ...order,
    dialog,
    isBuying,
    /** A purchase of this item, here or on another screen, has still to end. */
    isWaiting,
    /** So many copies may be paid without the fan's having been told. */
    untoldCount: readUntold()[0]?.wish.purchaseNumber,
    onAsk: (count: number) => handleLoginModal(() => ask(count)),
    onBuy,
    onClose() {
      const shortage = dialog === 'tooFewPoints' && { prepaidPointId: purse.prepaidPointId };
      analytics?.track('click_cancel', {
        ...about,
        ...shortage,
        type: 'modal',
        name: shortage ? 'itemDetailPoint' : 'itemDetailConfirm',
      });
      setDialog(null);
    },
    onGetPoints() {
      analytics?.track('click_getPrepaidPoint', {
        ...about,
        prepaidPointId: purse.prepaidPointId,
        type: 'modal',
        name: 'itemDetail',
      });
    },
  };
}

export type BuyItem = ReturnType<typeof useBuyItem>;

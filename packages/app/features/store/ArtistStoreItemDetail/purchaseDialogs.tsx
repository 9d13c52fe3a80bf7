/*
 * Holds the two dialogs that can follow a tap on the buy button: the confirmation, and the notice
 * that the fan has too few points. Both are driven by the buyItem object from useBuyItem, whose
 * single dialog value lets at most one be open. They keep no state of their own and hand each
 * action back to buyItem.
 */
import { InformationModal } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useMessage } from '~/core/messages/useMessage';
import { OperationError } from '~/data/client/OperationError';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { useTranslator } from '~/locales/useTranslator';
import type { BuyItem } from './useBuyItem';

interface StorePurchaseConfirmModalProps {
  buyItem: BuyItem;
  name: string;
}

export function StorePurchaseConfirmModal({ buyItem, name }: StorePurchaseConfirmModalProps) {
  const { t } = useTranslator('storeItemDetail');
  const { showError } = useMessage();
  // Price, count and hasItem are those stored when the dialog was opened, not the item's current
  // ones. The total shown, such as 300 * 3 = 900, therefore matches the price and count that onBuy
  // sends, even if the item is refetched meanwhile.
  const { price, count, hasItem, dialog, onBuy, onClose, onRefusal } = buyItem;
  const total = price * count;
  const summary = t(price ? 'confirmPurchaseModalContent' : 'confirmAcquireModalContent', {
    name,
    purchaseNumber: count,
    totalPoint: total,
  });
  const again = t(price ? 'confirmHasItemContent' : 'confirmAcquiredItemContent', { name, point: total });

  return (
    <ConfirmDialog
      open={dialog === 'confirm'}
      onClose={onClose}
      prerender
      title={t(price ? 'confirmPurchaseModalTitle' : 'confirmAcquireModalTitle')}
      // The question for fans who own the item already doesn't say how many copies they buy: from two on, the summary is
      // added.
      content={hasItem ? (count > 1 ? `${again}\n\n${summary}` : again) : summary}
      cancelText={t('close')}
      confirmText={t(price ? 'purchase' : 'acquire')}
      onConfirm={onBuy}
      onRefusal={onRefusal}
      onError={(error) => {
        // This one error code gets a text of its own; any other error goes to showError as it is.
        const isForMembers = error instanceof OperationError && error.errorCode === 'NEED_PATRON';
        showError(isForMembers ? t('needPatronErrorMessage') : error);
      }}
    />
  );
}

/**
 * Needs no check of its own for new points: useBuyItem clears the dialog value once the balance
 * covers the order. The button's onGetPoints only records the tap.
 */
export function StorePointShortageModal({ buyItem }: { buyItem: BuyItem }) {
  const { t } = useTranslator('storeItemDetail');
  return (
    <InformationModal
      open={buyItem.dialog === 'tooFewPoints'}
      onClose={buyItem.onClose}
      title={t('noEnoughPoint')}
      content={t('noEnoughPointContent')}
      cancelText={t('close')}
      buttons={<GetPointsButton onClick={buyItem.onGetPoints}>{t('buyPoint')}</GetPointsButton>}
    />
  );
}

/*
 * Holds the three dialogs of a ticket purchase: the question before it, the notice of success and
 * the notice of too few points. None keeps state; the caller decides which is open and closes it
 * through onClose.
 */
import { Button, InformationModal } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { useTranslator } from '~/locales/useTranslator';

interface DialogProps {
  open: boolean;
  onClose: () => void;
}

interface TicketPurchaseConfirmModalProps extends DialogProps {
  /**
   * Used in the text only, like the price; the purchase itself is up to onConfirm.
   */
  count: number;
  /** In points. */
  price: string;
  onConfirm: () => Promise<void>;
  onRefusal: () => void;
}

/**
 * The rest of the props, which are open, onClose, onConfirm and onRefusal, pass straight to
 * ConfirmDialog.
 */
export function TicketPurchaseConfirmModal({ count, price, ...dialog }: TicketPurchaseConfirmModalProps) {
  const { t } = useTranslator('ticketCharge');
  return (
    <ConfirmDialog
      {...dialog}
      title={t('purchaseConfirmTitle')}
      content={t('purchaseConfirmDesc', { count, price })}
      cancelText={t('cancel')}
      confirmText={t('toBuy')}
    />
  );
}

export function TicketPurchaseCompleteModal({ open, onClose }: DialogProps) {
  const { t } = useTranslator('ticketCharge');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('purchaseCompleteTitle')}
      content={t('purchaseCompleteDesc')}
      buttons={
        <Button size="large" onClick={onClose} sx={{ minWidth: 212 }}>
          {t('ok')}
        </Button>
      }
    />
  );
}

/**
 * Offers a way to get points in place of a plain OK button, besides cancelling.
 */
export function InsufficientPointsModal({ open, onClose }: DialogProps) {
  const { t } = useTranslator('ticketCharge');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('purchaseErrorTitle')}
      content={t('purchaseErrorDesc')}
      cancelText={t('cancel')}
      buttons={<GetPointsButton>{t('buyPoints')}</GetPointsButton>}
    />
  );
}

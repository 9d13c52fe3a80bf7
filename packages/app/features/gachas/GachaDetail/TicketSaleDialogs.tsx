/*
 * Renders the three dialogs of a ticket sale from one dialog value, so at most one of them is open
 * at a time. Each has its own closing action in the sale, since leaving the confirmation, the
 * success message and the shortage are different steps.
 */
import { Button, InformationModal } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { useTranslator } from '~/locales/useTranslator';
import type { TicketSale } from './useTicketSale';

/** The dialogs above the ticket drawer: the confirmation of a purchase, and its result. */
export function TicketSaleDialogs({ sale }: { sale: TicketSale }) {
  const { t } = useTranslator('gachaDetail');
  // The confirmation stays mounted while no plan is chosen, hence the fallback to 0 in its text.
  const { dialog, plan } = sale;

  // Dismissing the success message and pressing its button both call onComplete, so the sale is
  // completed either way.
  return (
    <>
      <ConfirmDialog
        open={dialog === 'confirm'}
        onClose={sale.onCancelPurchaseGachaTicketModal}
        title={t('purchaseConfirmTitle')}
        content={t('purchaseConfirmDesc', { count: plan?.count ?? 0, price: plan?.prepaidPoints ?? 0 })}
        cancelText={t('cancel')}
        confirmText={t('toBuy')}
        onConfirm={sale.onBuy}
        onRefusal={sale.onRefusal}
      />
      <InformationModal
        open={dialog === 'completed'}
        onClose={sale.onComplete}
        title={t('purchaseCompleteTitle')}
        content={t('purchaseCompleteDesc')}
        buttons={
          <Button size="large" onClick={sale.onComplete} sx={{ minWidth: 212 }}>
            {t('ok')}
          </Button>
        }
      />
      <InformationModal
        open={dialog === 'tooFewPoints'}
        onClose={sale.onCancelPurchaseErrorGachaTicket}
        title={t('purchaseErrorTitle')}
        content={t('purchaseErrorDesc')}
        cancelText={t('cancel')}
        buttons={<GetPointsButton onClick={() => sale.onGetPoints('modal')}>{t('buyPoints')}</GetPointsButton>}
      />
    </>
  );
}

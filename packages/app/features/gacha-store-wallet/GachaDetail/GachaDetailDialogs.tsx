/*
 * Shows the dialogs for buying tickets and for drawing. Two values in state pick what is open:
 * ticketDialog for the steps of a purchase, drawDialog for the confirmations and the point
 * shortage of a draw. Nothing is kept here; the buttons call the flow's actions, which change
 * those values and so close a dialog or swap it for the next. Both shortage dialogs lead to more
 * points, one by a link to the charge screen, the other by opening the point sheet.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { InsufficientTicketModal, RollByPointConfirmModal, RollByTicketConfirmModal } from '../shared/drawDialogs';
import { SpendDialog } from '../shared/SpendDialog';
import type { GachaDetailProps } from './GachaDetailTemplate';
import { morePointsEvent } from './morePointsEvent';

/** Everything that asks before it pays, or says what is missing. */
export function GachaDetailDialogs(props: GachaDetailProps) {
  // One closing action serves the four draw dialogs, since a null drawDialog closes whichever is
  // open. The ticket dialogs need their own, because closing them also reports a cancel or shuts
  // the drawer.
  const { state, onCloseDrawDialog } = props;
  const { t } = useTranslator('gachaDetail');
  const { routerPages } = useRouter();
  // May be absent, hence the optional call below: the link to the charge screen works without the
  // report.
  const { analytics } = useAnalytics();
  // plan is undefined until the fan has chosen one, so the purchase text falls back to zeros.
  // price is for a single draw, and the point confirmation multiplies it: 300 points and a
  // gachaCount of 10 ask for 3000. gachaRolling goes to the dialogs that start a draw, as they
  // stay open until it has ended.
  const { drawDialog, ticketDialog, purchasableGachaTicket: plan, gachaCount, price, balance, gachaRolling } = state;

  return (
    <>
      <SpendDialog
        open={ticketDialog === 'confirm'}
        onClose={props.onCancelPurchaseGachaTicketModal}
        title={t('purchaseConfirmTitle')}
        content={t('purchaseConfirmDesc', { count: plan?.count ?? 0, price: plan?.prepaidPoints ?? 0 })}
        cancelText={t('cancel')}
        confirmText={t('toBuy')}
        onConfirm={props.handlePurchaseGachaTicket}
        busy={state.gachaTicketPurchasing}
      />
      <InformationModal
        open={ticketDialog === 'complete'}
        onClose={props.onCompletePurchaseGachaTicket}
        title={t('purchaseCompleteTitle')}
        content={t('purchaseCompleteDesc')}
        buttons={
          <Button size="large" onClick={props.onCompletePurchaseGachaTicket} sx={{ minWidth: 212 }}>
            {t('ok')}
          </Button>
        }
      />
      <InformationModal
        open={ticketDialog === 'shortage'}
        onClose={props.onCancelPurchaseErrorGachaTicket}
        title={t('purchaseErrorTitle')}
        content={t('purchaseErrorDesc')}
        cancelText={t('cancel')}
        buttons={
          <Button
            size="large"
            href={routerPages.PrepaidPointCharge}
            onClick={() => analytics?.track('click_getPrepaidPoint', morePointsEvent(state, 'modal'))}
            sx={{ minWidth: 212 }}
          >
            {t('buyPoints')}
          </Button>
        }
      />
      <InformationModal
        open={drawDialog === 'pointShortage'}
        onClose={onCloseDrawDialog}
        title={t('purchasePointConfirmTitle')}
        content={t('purchasePointConfirmDesc')}
        cancelText={t('cancel')}
        buttons={
          <Button size="large" onClick={props.onOpenPointSheet} sx={{ minWidth: 212 }}>
            {t('toBuy')}
          </Button>
        }
      />
      <RollByTicketConfirmModal
        open={drawDialog === 'confirmByTicket'}
        onClose={onCloseDrawDialog}
        count={gachaCount}
        gachaRolling={gachaRolling}
        onClick={props.handleRollGachaByTicket}
      />
      <RollByPointConfirmModal
        open={drawDialog === 'confirmByPoint'}
        onClose={onCloseDrawDialog}
        price={price * gachaCount}
        count={gachaCount}
        gachaRolling={gachaRolling}
        onClick={props.handleRollGachaByPoint}
      />
      <InsufficientTicketModal
        open={drawDialog === 'payByPoints'}
        onClose={onCloseDrawDialog}
        point={price}
        prepaidPointBalance={balance}
        gachaRolling={gachaRolling}
        onClick={props.handlePayByPoints}
      />
    </>
  );
}

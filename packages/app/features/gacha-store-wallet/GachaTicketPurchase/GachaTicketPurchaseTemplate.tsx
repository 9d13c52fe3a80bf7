/*
 * Lists the ticket plans and leads a purchase through its dialogs. Choosing a row stores the plan
 * and asks for confirmation; confirming runs the purchase, which ends in the completed dialog, the
 * shortage dialog or an error message. One value says which dialog is open, so two can never show
 * at once.
 */
import Stack from '@mui/material/Stack';
import { useState } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { useMessage } from '~/core/messages/useMessage';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { LoadAgain } from '~/core/widgets/LoadAgain';
import { useTranslator } from '~/locales/useTranslator';
import { isPointShortage } from '../shared/isPointShortage';
import { PurchaseLegalNotes } from '../shared/PurchaseLegalNotes';
import { TicketPlanRow } from '../shared/TicketPlanRow';
import type { TicketPlanRowFragment } from './GachaTicketPurchase.generated';
import { InsufficientPointsModal, TicketPurchaseCompleteModal, TicketPurchaseConfirmModal } from './purchaseDialogs';
import { TicketBalanceHeader } from './TicketBalanceHeader';
import { useGachaTicketPurchase } from './useGachaTicketPurchase';

export function GachaTicketPurchaseTemplate(props: ViewProps<typeof useGachaTicketPurchase>) {
  const { state, onPurchaseGachaTicket, onLoadAgain } = props;
  const { t } = useTranslator('ticketCharge');
  const { showError } = useMessage();
  // Stays set after a dialog closes, so the confirmation doesn't drop to a count of 0 while it
  // fades out. The next press on a row replaces it.
  const [plan, setPlan] = useState<TicketPlanRowFragment>();
  const [asks, setAsks] = useState<'nothing' | 'confirm' | 'completed' | 'shortage'>('nothing');
  const stopAsking = () => setAsks('nothing');

  // Handles every outcome itself and doesn't reject, so the confirm dialog can call it directly.
  // The dialog remains open until the purchase has settled.
  async function buy() {
    // Without a plan there is nothing to buy, and the dialog just closes.
    if (!plan) return stopAsking();
    try {
      await onPurchaseGachaTicket(plan);
      setAsks('completed');
    } catch (error) {
      // Too few points is an expected outcome with a dialog of its own, so it returns before the
      // general error message.
      if (isPointShortage(error)) return setAsks('shortage');
      // Closes the confirmation first, so that the message isn't shown along with a dialog still
      // asking to buy.
      stopAsking();
      showError(error);
    }
  }

  return (
    <PageFrame page="GachaTicketPurchase" margin header={{ title: t('title') }}>
      <TicketBalanceHeader ticket={state.ticket} gachaTicket={state.gachaTicket} />
      {state.failed && <LoadAgain onLoad={onLoadAgain} />}
      <Stack spacing={3}>
        {state.purchasableGachaTickets?.map(
          (each) =>
            each && (
              <TicketPlanRow
                key={`${each.count}:${each.prepaidPoints}`}
                ticket={each.displayCount}
                src={state.gachaTicket?.thumbnails?.standard?.smallUri ?? ''}
                price={each.formattedPrepaidPoint ?? '0'}
                onClick={() => {
                  // Both updates come from one press and are rendered together, so the dialog
                  // opens with the count and price of this row.
                  setPlan(each);
                  setAsks('confirm');
                }}
              />
            ),
        )}
      </Stack>
      <PurchaseLegalNotes />
      <TicketPurchaseConfirmModal
        open={asks === 'confirm'}
        loading={state.gachaTicketPurchasing}
        count={plan?.count ?? 0}
        price={plan?.formattedPrepaidPoint ?? '0'}
        onClose={stopAsking}
        onConfirm={buy}
      />
      <TicketPurchaseCompleteModal open={asks === 'completed'} onClose={stopAsking} />
      <InsufficientPointsModal open={asks === 'shortage'} onClose={stopAsking} />
    </PageFrame>
  );
}

export const GachaTicketPurchaseContainer = createContainer(useGachaTicketPurchase, GachaTicketPurchaseTemplate);

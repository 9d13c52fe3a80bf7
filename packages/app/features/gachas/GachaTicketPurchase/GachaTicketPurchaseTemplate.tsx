/*
 * Shows the page where points buy gacha tickets: the balance, the plans and the dialogs of a
 * purchase. The hook useGachaTicketPurchase holds the state. Pressing a plan hands it to onChoose,
 * confirming calls onBuy, and the single `dialog` value selects the open modal, so two are never
 * open together.
 */
import Stack from '@mui/material/Stack';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { PackSkeletons } from '~/features/wallet/shared/PackSkeletons';
import { PurchaseLegalNotes } from '~/features/wallet/shared/PurchaseLegalNotes';
import { useTranslator } from '~/locales/useTranslator';
import { TicketPlanRow } from '../shared/TicketPlanRow';
import { InsufficientPointsModal, TicketPurchaseCompleteModal, TicketPurchaseConfirmModal } from './purchaseDialogs';
import { TicketBalanceHeader } from './TicketBalanceHeader';
import { useGachaTicketPurchase } from './useGachaTicketPurchase';

/**
 * Empty entries in the list of plans are passed over. A row's key joins count and points, such as
 * 10:3000, so two plans with the same pair would clash. Rows are marked as waiting until the price
 * is known.
 */
export function GachaTicketPurchaseTemplate({ state }: ViewProps<typeof useGachaTicketPurchase>) {
  const { t } = useTranslator('ticketCharge');
  // `plan` may be missing while no purchase is under way; the confirmation, which is rendered even
  // when closed, then falls back to 0 tickets and a price of 0.
  const { plan, dialog, onChoose, onBuy, onRefusal, onClose } = state.buyTickets;

  return (
    <PageFrame page="GachaTicketPurchase" margin header={{ title: t('title') }}>
      <TicketBalanceHeader ticket={state.ticket} gachaTicket={state.gachaTicket} />
      {state.failed && <RetryPrompt />}
      {state.loading && <PackSkeletons count={3} />}
      <Stack spacing={3}>
        {state.purchasableGachaTickets?.map(
          (each) =>
            each && (
              <TicketPlanRow
                key={`${each.count}:${each.prepaidPoints}`}
                ticket={each.displayCount}
                src={state.gachaTicket?.thumbnails?.standard?.smallUri ?? ''}
                price={each.formattedPrepaidPoint ?? '0'}
                isWaiting={!state.isPriceKnown}
                onClick={() => onChoose(each)}
              />
            ),
        )}
      </Stack>
      <PurchaseLegalNotes />
      <TicketPurchaseConfirmModal
        open={dialog === 'confirm'}
        count={plan?.count ?? 0}
        price={plan?.formattedPrepaidPoint ?? '0'}
        onClose={onClose}
        onConfirm={onBuy}
        onRefusal={onRefusal}
      />
      <TicketPurchaseCompleteModal open={dialog === 'completed'} onClose={onClose} />
      <InsufficientPointsModal open={dialog === 'tooFewPoints'} onClose={onClose} />
    </PageFrame>
  );
}

/**
 * The view's props are typed from this same hook, so a change to what the hook returns shows up as
 * a type error in the template.
 */
export const GachaTicketPurchaseContainer = createContainer(useGachaTicketPurchase, GachaTicketPurchaseTemplate);

import { useState } from 'react';
import { usePayment } from '~/core/forms/usePayment';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { isPointShortage } from '~/features/wallet/shared/isPointShortage';
import { gachaTicketId } from './gachaTicketId';
import {
  PurchaseGachaTicketByPointDocument,
  PurchaseGachaTicketByPointInBulkDocument,
} from './PurchaseGachaTicketByPoint.generated';
import { PurseDocument } from './Purse.generated';

/** Gacha tickets on sale for points. */
interface TicketPlan {
  count?: number | null;
  prepaidPoints?: number | null;
}

interface BuyTicketsOptions<Plan> {
  /** The plans may have changed. */
  onFailure: () => unknown;
  /** For screens that count it: the fan has said yes, has the tickets, or lacks the points. */
  onStep?: (step: 'confirmed' | 'bought' | 'tooFewPoints', plan: Plan) => void;
}

/** Changing points into gacha tickets, from the choice of a plan to the word that it is done. */
export function useBuyTickets<Plan extends TicketPlan>({ onFailure, onStep }: BuyTicketsOptions<Plan>) {
  const { showError } = useMessage();
  const [buyOne] = useMutation(PurchaseGachaTicketByPointDocument, { isPayment: true });
  const [buyBundle] = useMutation(PurchaseGachaTicketByPointInBulkDocument, { isPayment: true });
  const [pay, isBuying] = usePayment({
    about: 'tickets',
    pay: ({ count }: { count: number | null }, requestId, point: number): Promise<unknown> =>
      count === 1
        ? buyOne({ variables: { gachaTicketId, inputs: { count, point } }, requestId })
        : buyBundle({ variables: { gachaTicketId, inputs: { point } }, requestId }),
    holdings: { query: PurseDocument, variables: { gachaTicketId } },
  });
  const [plan, setPlan] = useState<Plan>();
  const [dialog, setDialog] = useState<'confirm' | 'completed' | 'tooFewPoints' | null>(null);

  async function onBuy() {
    if (!plan) return setDialog(null);
    onStep?.('confirmed', plan);
    try {
      await pay({ count: plan.count ?? null }, plan.prepaidPoints ?? 0);
      onStep?.('bought', plan);
      setDialog('completed');
    } catch (error) {
      if (isPointShortage(error)) {
        onStep?.('tooFewPoints', plan);
        setDialog('tooFewPoints');
      } else {
        showError(error);
        setDialog(null);
      }
      onFailure();
    }
  }

  return {
    plan,
    dialog,
    isBuying,
    /** Nobody knows yet whether the last ones were paid: no others can be chosen. */
    isInDoubt: isBuying && !dialog,
    onChoose(next: Plan) {
      setPlan(next);
      setDialog('confirm');
    },
    onBuy,
    onClose: () => setDialog(null),
  };
}

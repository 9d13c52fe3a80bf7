import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { leavesOpen } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { isPointShortage } from '~/features/wallet/shared/isPointShortage';
import { gachaTicketId } from './gachaTicketId';
import {
  PurchaseGachaTicketByPointDocument,
  PurchaseGachaTicketByPointInBulkDocument,
} from './PurchaseGachaTicketByPoint.generated';
import { purseQuery } from './purseQuery';

/** Gacha tickets on sale for points. */
interface TicketPlan {
  count?: number | null;
  prepaidPoints?: number | null;
}

interface BuyTicketsOptions<Plan> {
  /** The plans may have changed. */
  onFailure: () => unknown;
  /** For analytics: called when the fan has confirmed, when the tickets are bought, and when the points don't suffice. */
  onStep?: (step: 'confirmed' | 'bought' | 'tooFewPoints', plan: Plan) => void;
}

/** Changing points into gacha tickets, from the choice of a plan to the word that it is done. */
export function useBuyTickets<Plan extends TicketPlan>({ onFailure, onStep }: BuyTicketsOptions<Plan>) {
  const { showError } = useMessage();
  const [buyOne] = useMutation(PurchaseGachaTicketByPointDocument);
  const [buyBundle] = useMutation(PurchaseGachaTicketByPointInBulkDocument);
  const [plan, setPlan] = useState<Plan>();
  const [dialog, setDialog] = useState<'confirm' | 'completed' | 'tooFewPoints' | null>(null);

  async function onBuy() {
    if (!plan) return setDialog(null);
    onStep?.('confirmed', plan);
    try {
      const point = plan.prepaidPoints ?? 0;
      if (plan.count === 1) await buyOne({ variables: { gachaTicketId, inputs: { count: 1, point } }, holdings: purseQuery });
      else await buyBundle({ variables: { gachaTicketId, inputs: { point } }, holdings: purseQuery });
      onStep?.('bought', plan);
      setDialog('completed');
    } catch (error) {
      if (isPointShortage(error)) {
        onStep?.('tooFewPoints', plan);
        setDialog('tooFewPoints');
      } else {
        showError(error);
        // The question stays: another yes is another try of the same purchase.
        if (leavesOpen(error)) throw error;
        setDialog(null);
      }
      onFailure();
    }
  }

  return {
    plan,
    dialog,
    onChoose(next: Plan) {
      setPlan(next);
      setDialog('confirm');
    },
    onBuy,
    onClose: () => setDialog(null),
  };
}

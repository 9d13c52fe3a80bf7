import { useState } from 'react';
import { useMutation } from '~/data/client/useMutation';
import { isPointShortage } from '~/features/wallet/shared/isPointShortage';
import { balanceQuery } from './balanceQuery';
import { gachaTicketId } from './gachaTicketId';
import {
  PurchaseGachaTicketByPointDocument,
  PurchaseGachaTicketByPointInBulkDocument,
} from './PurchaseGachaTicketByPoint.generated';

/** Gacha tickets on sale for points. */
interface TicketPlan {
  count?: number | null;
  prepaidPoints?: number | null;
}

interface BuyTicketsOptions<Plan> {
  /** The plans may have changed. */
  onRefusal: () => unknown;
  /** For analytics: called when the fan has confirmed, when the tickets are bought, and when the points don't suffice. */
  onStep?: (step: 'confirmed' | 'bought' | 'tooFewPoints', plan: Plan) => void;
}

/** Buying gacha tickets with points, from the choice of a plan to the message that it is done. */
export function useBuyTickets<Plan extends TicketPlan>({ onRefusal, onStep }: BuyTicketsOptions<Plan>) {
  const [buyOne] = useMutation(PurchaseGachaTicketByPointDocument);
  const [buyBundle] = useMutation(PurchaseGachaTicketByPointInBulkDocument);
  const [plan, setPlan] = useState<Plan>();
  const [dialog, setDialog] = useState<'confirm' | 'completed' | 'tooFewPoints' | null>(null);

  async function onBuy() {
    if (!plan) return;
    onStep?.('confirmed', plan);
    try {
      const point = plan.prepaidPoints ?? 0;
      if (plan.count === 1)
        await buyOne({ variables: { gachaTicketId, inputs: { count: 1, point } }, affectedQuery: balanceQuery });
      else await buyBundle({ variables: { gachaTicketId, inputs: { point } }, affectedQuery: balanceQuery });
      onStep?.('bought', plan);
      setDialog('completed');
    } catch (error) {
      if (!isPointShortage(error)) throw error;
      onStep?.('tooFewPoints', plan);
      setDialog('tooFewPoints');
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
    onRefusal() {
      setDialog(null);
      onRefusal();
    },
    onClose: () => setDialog(null),
  };
}

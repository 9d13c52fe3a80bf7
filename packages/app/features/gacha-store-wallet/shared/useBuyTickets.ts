import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { gachaTicketId } from './gachaTicketId';
import { isPointShortage } from './isPointShortage';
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
  /** After a refusal, and where no answer came: only the server knows what was bought and what is left. */
  onFailure: () => unknown;
  /** For screens that count it: the fan has said yes, has the tickets, or lacks the points. */
  onStep?: (step: 'confirmed' | 'bought' | 'tooFewPoints', plan: Plan) => void;
}

/** Changing points into gacha tickets, from the choice of a plan to the word that it is done. */
export function useBuyTickets<Plan extends TicketPlan>({ onFailure, onStep }: BuyTicketsOptions<Plan>) {
  const { showError } = useMessage();
  const [buyOne, { loading: isBuyingOne }] = useMutation(PurchaseGachaTicketByPointDocument);
  const [buyBundle, { loading: isBuyingBundle }] = useMutation(PurchaseGachaTicketByPointInBulkDocument);
  const [plan, setPlan] = useState<Plan>();
  const [dialog, setDialog] = useState<'confirm' | 'completed' | 'tooFewPoints' | null>(null);

  async function onBuy() {
    if (!plan) return setDialog(null);
    onStep?.('confirmed', plan);
    const point = plan.prepaidPoints ?? 0;
    try {
      if (plan.count === 1) await buyOne({ variables: { gachaTicketId, inputs: { count: 1, point } } });
      else await buyBundle({ variables: { gachaTicketId, inputs: { point } } });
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
    isBuying: isBuyingOne || isBuyingBundle,
    onChoose(next: Plan) {
      setPlan(next);
      setDialog('confirm');
    },
    onBuy,
    onClose: () => setDialog(null),
  };
}

/*
 * Sends a ticket plan to one of two mutations and reports a single loading flag for both. Failures
 * aren't caught here: the promise goes back to the caller, who has to handle a rejection.
 */
import { useMutation } from '~/data/client/useMutation';
import { gachaTicketId } from './gachaTicketId';
import {
  PurchaseGachaTicketByPointDocument,
  PurchaseGachaTicketByPointInBulkDocument,
} from './PurchaseGachaTicketByPoint.generated';

/** Gacha tickets on sale for points. */
export interface TicketPlan {
  count?: number | null;
  prepaidPoints?: number | null;
}

/** Changes points into gacha tickets. */
export function useTicketPurchase() {
  const [purchaseOne, { loading: gachaTicketByPointPurchasing }] = useMutation(PurchaseGachaTicketByPointDocument);
  const [purchaseBundle, { loading: gachaTicketByPointInBulkPurchasing }] = useMutation(PurchaseGachaTicketByPointInBulkDocument);

  function onPurchaseGachaTicket({ count, prepaidPoints }: TicketPlan): Promise<unknown> {
    const point = prepaidPoints ?? 0;
    // Only a count of exactly 1 buys a single ticket. A plan of 10 tickets for 900 points sends
    // just { point: 900 }, and so does one without a count.
    return count === 1
      ? purchaseOne({ variables: { gachaTicketId, inputs: { count, point } } })
      : purchaseBundle({ variables: { gachaTicketId, inputs: { point } } });
  }

  return { onPurchaseGachaTicket, gachaTicketPurchasing: gachaTicketByPointPurchasing || gachaTicketByPointInBulkPurchasing };
}

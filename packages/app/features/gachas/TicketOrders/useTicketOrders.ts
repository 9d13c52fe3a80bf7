/*
 * Pages through the ticket orders; the selector picks the connection out of the answer.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { TicketOrdersDocument } from './TicketOrders.generated';

export function useTicketOrders() {
  const { page, list } = usePagedList(TicketOrdersDocument, (data) => data.gachaTicketOrders);
  return { state: { orders: page, list }, actions: {} };
}

/*
 * Runs the shared paged history on the ticket order query and renames its orders to
 * `gachaTicketOrders`.
 */
import { useHistory } from '../shared/useHistory';
import { TicketOrdersDocument } from './TicketOrders.generated';

export function useTicketOrders() {
  const { orders, state, actions } = useHistory(TicketOrdersDocument, (data) => data.gachaTicketOrders);
  return { state: { ...state, gachaTicketOrders: orders }, actions };
}

/*
 * Joins the ticket order hook to its template, with the state as one prop and the actions spread
 * beside it.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { TicketOrdersTemplate } from './TicketOrdersTemplate';
import { useTicketOrders } from './useTicketOrders';

const useContainer = createContainerHook(useTicketOrders);

export function TicketOrdersContainer() {
  const { state, actions } = useContainer();
  return <TicketOrdersTemplate state={state} {...actions} />;
}

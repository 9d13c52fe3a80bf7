/*
 * Hands the purchase hook's state and actions to the ticket purchase template, the actions as
 * props of their own beside state.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { GachaTicketPurchaseTemplate } from './GachaTicketPurchaseTemplate';
import { useGachaTicketPurchase } from './useGachaTicketPurchase';

const useContainer = createContainerHook(useGachaTicketPurchase);

export function GachaTicketPurchaseContainer() {
  const { state, actions } = useContainer();
  return <GachaTicketPurchaseTemplate state={state} {...actions} />;
}

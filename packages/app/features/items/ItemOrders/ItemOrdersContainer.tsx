/*
 * Feeds the orders hook's result to the template, with the state as one object and the actions
 * spread.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { ItemOrdersTemplate } from './ItemOrdersTemplate';
import { useItemOrders } from './useItemOrders';

const useContainer = createContainerHook(useItemOrders);

export function ItemOrdersContainer() {
  const { state, actions } = useContainer();
  return <ItemOrdersTemplate state={state} {...actions} />;
}

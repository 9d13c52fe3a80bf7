/*
 * Links the point order hook to its template, passing the state as one prop and the actions one by
 * one.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PointOrdersTemplate } from './PointOrdersTemplate';
import { usePointOrders } from './usePointOrders';

const useContainer = createContainerHook(usePointOrders);

export function PointOrdersContainer() {
  const { state, actions } = useContainer();
  return <PointOrdersTemplate state={state} {...actions} />;
}

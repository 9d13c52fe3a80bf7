/*
 * Runs the shared paged history on the prepaid point query and hands its orders on as
 * `prepaidPointTransactions`.
 */
import { useHistory } from '../shared/useHistory';
import { PrepaidPointOrdersDocument } from './PointOrders.generated';

export function usePointOrders() {
  const { orders, state, actions } = useHistory(PrepaidPointOrdersDocument, (data) => data.prepaidPointTransactions);
  return { state: { ...state, prepaidPointTransactions: orders }, actions };
}

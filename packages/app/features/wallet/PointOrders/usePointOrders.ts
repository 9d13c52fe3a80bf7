/*
 * Loads the point transactions page by page, and returns them apart from the props for the list.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { PrepaidPointOrdersDocument } from './PointOrders.generated';

export function usePointOrders() {
  const { page, list } = usePagedList(PrepaidPointOrdersDocument, (data) => data.prepaidPointTransactions);
  return { state: { orders: page, list }, actions: {} };
}

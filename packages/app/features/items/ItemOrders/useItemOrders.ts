/*
 * Loads the item orders as a paged list; the screen has no actions of its own.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { ItemOrdersDocument } from './ItemOrders.generated';

export function useItemOrders() {
  const { page, list } = usePagedList(ItemOrdersDocument, (data) => data.userItemOrders);
  return { state: { orders: page, list }, actions: {} };
}

import { useQueryParam } from '~/core/router/useQueryParam';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleCollectionsDocument, OldestConsoleCollectionsDocument } from '../shared/ConsoleCollections.generated';

/** In the order of the menu. */
export const orders = ['newestOrder', 'oldestOrder'] as const;
const documents = { newestOrder: ConsoleCollectionsDocument, oldestOrder: OldestConsoleCollectionsDocument };

export function useConsoleCollections() {
  // The order is in the URL, so that Back returns to the same card.
  const [order, setOrder] = useQueryParam('order', orders);
  const { page, list } = usePagedList(documents[order], (data) => data.artistCollections);
  return {
    state: { collections: page, list, order: orders.indexOf(order) },
    actions: { onSort: (index: number) => setOrder(orders[index] ?? order) },
  };
}

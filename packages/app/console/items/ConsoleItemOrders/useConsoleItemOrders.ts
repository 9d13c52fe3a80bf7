/*
 * Loads the orders page by page for the template, which gets no actions from here.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleItemOrdersDocument } from './ConsoleItemOrders.generated';

export function useConsoleItemOrders() {
  const { page, list } = usePagedList(ConsoleItemOrdersDocument, (data) => data.organizationArtistItemOrders);
  return { state: { orders: page, list }, actions: {} };
}

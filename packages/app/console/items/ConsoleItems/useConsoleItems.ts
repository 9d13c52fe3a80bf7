/*
 * Loads the items page by page and joins them with the operations on an item. The payment type
 * comes from the same query and is undefined until data has arrived.
 */
import { useStableActions } from '~/core/screen/useStableActions';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ConsoleItemsDocument } from '../shared/ConsoleItems.generated';
import { useItemOperations } from '../shared/useItemOperations';

export function useConsoleItems() {
  const { data, page, list } = usePagedList(ConsoleItemsDocument, ({ artistItems }) => artistItems);
  return {
    state: { items: page, list, paymentType: data?.artist?.paymentType },
    actions: useStableActions(useItemOperations()),
  };
}

import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { ItemOrdersDocument } from './ItemOrders.generated';

export function useItemOrders() {
  const { showError } = useMessage();
  const { data, loading, error, fetchMore, refetch } = useQuery(ItemOrdersDocument, { onError: showError });
  const itemOrders = data?.userItemOrders;
  const cursor = itemOrders?.pageInfo.endCursor;

  return {
    state: { loading, failed: !!error && !data, hasNextPage: itemOrders?.pageInfo.hasNextPage ?? false, itemOrders },
    actions: {
      onFetchMore: () => fetchMore({ variables: { pageInput: { cursor } } }),
      onLoadAgain: () => refetch(),
    },
  };
}

import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { TicketOrdersDocument } from './TicketOrders.generated';

export function useTicketOrders() {
  const { showError } = useMessage();
  const { data, loading, error, fetchMore, refetch } = useQuery(TicketOrdersDocument, {
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const orders = data?.gachaTicketOrders;
  const cursor = orders?.pageInfo.endCursor;

  return {
    state: {
      loading: loading && !data,
      failed: !!error && !data,
      hasNextPage: orders?.pageInfo.hasNextPage ?? false,
      gachaTicketOrders: orders,
    },
    actions: {
      onFetchMore: () => fetchMore({ variables: { pageInput: { cursor } } }),
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}

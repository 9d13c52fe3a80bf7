import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { PrepaidPointOrdersDocument } from './PointOrders.generated';

export function usePointOrders() {
  const { showError } = useMessage();
  const { data, loading, error, fetchMore, refetch } = useQuery(PrepaidPointOrdersDocument, {
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const orders = data?.prepaidPointTransactions;
  const cursor = orders?.pageInfo.endCursor;

  return {
    state: {
      loading: loading && !data,
      failed: !!error && !data,
      hasNextPage: orders?.pageInfo.hasNextPage ?? false,
      prepaidPointTransactions: orders,
    },
    actions: {
      onFetchMore: () => fetchMore({ variables: { pageInput: { cursor } } }),
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}

import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { UserOwnedItemsDocument } from './UserOwnedItems.generated';

export function useUserOwnedItems() {
  const { userId = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const { data, loading, error, fetchMore, refetch } = useQuery(UserOwnedItemsDocument, {
    variables: { userId, pageInput: { limit: 24 } },
    notifyOnNetworkStatusChange: true,
    onError: showError,
  });
  const portfolios = data?.user?.organizationPortfolios;
  const { endCursor: cursor, hasNextPage = false } = portfolios?.pageInfo ?? {};

  return {
    state: {
      userId,
      userName: data?.user?.displayName,
      loading: loading && !data,
      failed: !!error && !data,
      hasNextPage,
      portfolios,
    },
    actions: {
      onFetchMore: () => fetchMore({ variables: { pageInput: { limit: 15, cursor } } }),
      onLoadAgain: () => refetch(),
      /** The server knows one order only, the one that is shown. */
      onFilter: (_index: number) => undefined,
    },
  };
}

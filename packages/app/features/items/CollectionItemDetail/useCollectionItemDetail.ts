import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { fetchUntilShown } from '../shared/fetchUntilShown';
import { useAskGuest } from '../shared/useAskGuest';
import { CollectionItemDetailDocument } from './CollectionItemDetail.generated';
import { countTradable } from './countTradable';

export function useCollectionItemDetail() {
  const { itemId = '' } = useRouter().router.query;
  const { user } = useCurrentUser();
  useAskGuest();
  const { data, error, networkStatus, fetchMore } = useQuery(CollectionItemDetailDocument, {
    variables: { itemId },
    notifyOnNetworkStatusChange: true,
  });
  const item = data?.item;
  const loading = networkStatus === NetworkStatus.loading && !data;
  const { hasNextPage = false, endCursor } = item?.tradableUsers?.pageInfo ?? {};

  return {
    state: {
      loading,
      failure: loading || item ? undefined : error && !data ? ('failed' as const) : ('notFound' as const),
      isLoggedIn: !!user,
      fetching: networkStatus === NetworkStatus.fetchMore,
      hasNextPage,
      item,
    },
    actions: {
      onFetchMore: () =>
        fetchUntilShown(
          async (cursor) => (await fetchMore({ variables: { pageInput: { cursor } } })).data?.item?.tradableUsers,
          endCursor,
          ({ node }) => countTradable(node) > 0,
        ),
    },
  };
}

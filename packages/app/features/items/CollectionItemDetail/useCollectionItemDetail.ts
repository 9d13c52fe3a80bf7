/*
 * Loads one collection item by the route's `itemId` and gives the screen its state. The same query
 * result feeds `usePages`, which picks out the tradable users as a paged list.
 */
import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRouter } from '~/core/router/useRouter';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { useAskGuest } from '../shared/useAskGuest';
import { CollectionItemDetailDocument } from './CollectionItemDetail.generated';

export function useCollectionItemDetail() {
  const { itemId = '' } = useRouter().router.query;
  const { user } = useCurrentUser();
  useAskGuest();
  const query = useQuery(CollectionItemDetailDocument, { variables: { itemId }, notifyOnNetworkStatusChange: true });
  const { list: tradableUsers } = usePages(query, (data) => data.item?.tradableUsers);
  const { data, error, networkStatus } = query;
  const item = data?.item;
  // Stays false while a further page is fetched, since that has another network status and data is
  // already there.
  const loading = networkStatus === NetworkStatus.loading && !data;

  // An error without data gives 'failed'; an answer whose item is null gives 'notFound'.
  return {
    state: {
      loading,
      failure: loading || item ? undefined : error && !data ? ('failed' as const) : ('notFound' as const),
      isLoggedIn: !!user,
      item,
      tradableUsers,
    },
    actions: {},
  };
}

import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { CollectionDetailDocument } from './CollectionDetail.generated';
import { useShareCollection } from './useShareCollection';

/** Either the first label, or one by its name; both together would make another list. */
const labelVariables = (isFirst: boolean, name: string) => ({
  collectionItemsFirstLabel: isFirst,
  collectionItemsLabel: isFirst ? undefined : name,
});

export function useCollectionDetail() {
  const { query } = useRouter().router;
  const { user: viewer } = useCurrentUser();
  const { showError } = useMessage();
  const { collectionId = '', userId } = query;
  const { data, error, networkStatus, fetchMore, refetch } = useQuery(CollectionDetailDocument, {
    variables: { collectionId, userId, ...labelVariables(true, '') },
    notifyOnNetworkStatusChange: true,
  });
  const { collection, user } = data ?? {};

  return {
    state: {
      loading: networkStatus === NetworkStatus.loading && !collection,
      fetching: networkStatus === NetworkStatus.fetchMore,
      failure: collection || networkStatus === NetworkStatus.loading ? undefined : error ? ('failed' as const) : ('notFound' as const),
      user,
      /** Empty for the viewer's own collection. */
      userId: user && user.id !== viewer?.uid ? user.id : '',
      hasNextPage: collection?.collectionItems?.pageInfo.hasNextPage ?? false,
      collection,
    },
    actions: {
      onChangeLabel: (isFirst: boolean, name: string) => refetch(labelVariables(isFirst, name)).catch(showError),
      onFetchMore: (isFirst: boolean, name: string) =>
        fetchMore({
          variables: { collectionId, ...labelVariables(isFirst, name), pageInput: { cursor: collection?.collectionItems?.pageInfo.endCursor } },
        }),
      onClickShare: useShareCollection(collection),
    },
  };
}

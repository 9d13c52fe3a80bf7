import { NetworkStatus } from '@apollo/client';
import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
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
  const { collectionId = '', userId } = query;
  const [label, setLabel] = useState(() => labelVariables(true, ''));
  const { data, previousData, error, networkStatus, fetchMore, refetch } = useQuery(CollectionDetailDocument, {
    variables: { collectionId, userId, ...label },
    notifyOnNetworkStatusChange: true,
  });
  // The page stays as it is until the other label's items are there.
  const shown = data ?? (previousData?.collection?.id === collectionId ? previousData : undefined);
  const { collection, user } = shown ?? {};
  const isAnswered = !!data || !!error;

  return {
    state: {
      loading: !collection && !isAnswered,
      fetching: networkStatus === NetworkStatus.fetchMore,
      failure: collection || !isAnswered ? undefined : error ? ('failed' as const) : ('notFound' as const),
      /** The rest of the page is there, but not this label's items. */
      itemsFailed: !!error && !data,
      user,
      /** Empty for the viewer's own collection. */
      userId: user && user.id !== viewer?.uid ? user.id : '',
      hasNextPage: data?.collection?.collectionItems?.pageInfo.hasNextPage ?? false,
      collection,
    },
    actions: {
      onChangeLabel: (isFirst: boolean, name: string) => setLabel(labelVariables(isFirst, name)),
      onFetchMore: (isFirst: boolean, name: string) =>
        fetchMore({
          variables: {
            collectionId,
            ...labelVariables(isFirst, name),
            pageInput: { cursor: collection?.collectionItems?.pageInfo.endCursor },
          },
        }),
      onLoadAgain: () => refetch(),
      onClickShare: useShareCollection(collection),
    },
  };
}

import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useQueryParam } from '~/core/router/useQueryParam';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { CollectionDetailDocument, type CollectionDetailQuery } from './CollectionDetail.generated';
import { useShareCollection } from './useShareCollection';

/** A collection from the list that the fan came from is cached with its title and picture; the rest is still loading. */
export type KnownCollection = Partial<NonNullable<CollectionDetailQuery['collection']>>;
type Known = { collection?: KnownCollection | null; user?: CollectionDetailQuery['user'] };

export function useCollectionDetail() {
  const { query } = useRouter().router;
  const { user: viewer } = useCurrentUser();
  const { collectionId = '', userId, label: written = '' } = query;
  // The first label goes without its name: by that, the same items would be cached as another list.
  const [label, onChangeLabel] = useQueryParam('label', ['', written]);
  const variables = { collectionId, userId, collectionItemsFirstLabel: !label, collectionItemsLabel: label || undefined };
  const answer = useQuery(CollectionDetailDocument, {
    variables,
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    onCompleted({ collection }) {
      // The artist may have renamed or removed the label that the address names.
      if (label && collection?.labels?.every(({ name }) => name !== label)) onChangeLabel('');
    },
  });
  const { collection, user } = (answer.data as Known | undefined) ?? {};
  const { userCollection } = collection ?? {};
  // "0 owned" would be a lie while the answer is on its way.
  const isProgressKnown = userCollection === null || userCollection?.totalOwnedCount !== undefined;
  const { page, list } = usePages(answer, () => (isProgressKnown ? collection?.collectionItems : undefined), { variables });
  const before = (answer.previousData as Known | undefined)?.collection;
  const isThere = collection?.title !== undefined;

  return {
    state: {
      failure: getLoadFailure(answer, isThere),
      user,
      /** Empty for the viewer's own collection. */
      userId: user && user.id !== viewer?.uid ? user.id : '',
      collection: isThere ? collection : undefined,
      isProgressKnown,
      /** Empty for the first one. */
      label,
      // The page stays as it is until the other label's items are there.
      items: page ?? (before?.id === collectionId ? before.collectionItems : undefined),
      list,
    },
    actions: {
      onChangeLabel,
      onClickShare: useShareCollection(collection),
    },
  };
}

import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useQueryParam } from '~/core/router/useQueryParam';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { CollectionDetailDocument, type CollectionDetailQuery } from './CollectionDetail.generated';
import { useShareCollection } from './useShareCollection';

/** Some fields may still be loading: from the list that the fan came from, only the title and image are cached. */
export type PartialCollection = Partial<NonNullable<CollectionDetailQuery['collection']>>;
type PartialData = { collection?: PartialCollection | null; user?: CollectionDetailQuery['user'] };

export function useCollectionDetail() {
  const { query } = useRouter().router;
  const { user: viewer } = useCurrentUser();
  const { collectionId = '', userId, label: labelInUrl = '' } = query;
  // The first label is queried without its name: with it, Apollo would cache the same items as a second list.
  const [label, onChangeLabel] = useQueryParam('label', ['', labelInUrl]);
  const variables = { collectionId, userId, collectionItemsFirstLabel: !label, collectionItemsLabel: label || undefined };
  const answer = useQuery(CollectionDetailDocument, {
    variables,
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    onCompleted({ collection }) {
      // The artist may have renamed or removed the label in the URL.
      if (label && collection?.labels?.every(({ name }) => name !== label)) onChangeLabel('');
    },
  });
  const { collection, user } = (answer.data as PartialData | undefined) ?? {};
  const { userCollection } = collection ?? {};
  // Without this, the page would say "0 owned" while the answer is on its way.
  const isProgressKnown = userCollection === null || userCollection?.totalOwnedCount !== undefined;
  const { page, list } = usePages(answer, () => (isProgressKnown ? collection?.collectionItems : undefined), { variables });
  const previous = (answer.previousData as PartialData | undefined)?.collection;
  const hasTitle = collection?.title !== undefined;

  return {
    state: {
      failure: getLoadFailure(answer, hasTitle),
      user,
      /** Empty for the viewer's own collection. */
      userId: user && user.id !== viewer?.uid ? user.id : '',
      collection: hasTitle ? collection : undefined,
      isProgressKnown,
      /** Empty for the first one. */
      label,
      // The previous label's items stay until those of the new one have loaded.
      items: page ?? (previous?.id === collectionId ? previous.collectionItems : undefined),
      list,
    },
    actions: {
      onChangeLabel,
      onClickShare: useShareCollection(collection),
    },
  };
}

import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { whyMissing } from '~/core/frame/whyMissing';
import { useRouter } from '~/core/router/useRouter';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { CollectionDetailDocument, type CollectionDetailQuery } from './CollectionDetail.generated';
import { useShareCollection } from './useShareCollection';

/** A collection from the list that the fan came from is cached with its title and picture; the rest is still loading. */
export type KnownCollection = Partial<NonNullable<CollectionDetailQuery['collection']>>;
type Known = { collection?: KnownCollection | null; user?: CollectionDetailQuery['user'] };

/** Asks for the first label, or for one by its name. Sending both would cache the same items as another list. */
const labelVariables = (isFirst: boolean, name: string) => ({
  collectionItemsFirstLabel: isFirst,
  collectionItemsLabel: isFirst ? undefined : name,
});

export function useCollectionDetail() {
  const { query } = useRouter().router;
  const { user: viewer } = useCurrentUser();
  const { collectionId = '', userId } = query;
  const [label, setLabel] = useState(() => labelVariables(true, ''));
  const variables = { collectionId, userId, ...label };
  const answer = useQuery(CollectionDetailDocument, { variables, returnPartialData: true, notifyOnNetworkStatusChange: true });
  const { page, list } = usePages(answer, (data) => (data as Known).collection?.collectionItems, { variables });
  const { collection, user } = (answer.data as Known | undefined) ?? {};
  const before = (answer.previousData as Known | undefined)?.collection;
  const isThere = collection?.title !== undefined;

  return {
    state: {
      failure: whyMissing(answer, isThere),
      user,
      /** Empty for the viewer's own collection. */
      userId: user && user.id !== viewer?.uid ? user.id : '',
      collection: isThere ? collection : undefined,
      // The page stays as it is until the other label's items are there.
      items: page ?? (before?.id === collectionId ? before.collectionItems : undefined),
      list,
    },
    actions: {
      onChangeLabel: (isFirst: boolean, name: string) => setLabel(labelVariables(isFirst, name)),
      onClickShare: useShareCollection(collection),
    },
  };
}

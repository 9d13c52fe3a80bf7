import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { CollectionExistsDocument, RemoveCollectionDocument } from './RemoveCollection.generated';

export function useDeleteCollection() {
  const client = useGraphqlClient();
  const [remove] = useMutation(RemoveCollectionDocument);

  return useSettle({
    act: (id: string, requestId) => remove({ variables: { id }, requestId }),
    async isDone(id) {
      const variables = { id };
      const { data } = await client.query({ query: CollectionExistsDocument, variables, fetchPolicy: 'network-only' });
      if (!data || data.collection) return false;
      // The deletion's own answer was lost, so write it into the cache by hand: the lists then drop the collection.
      const result = { removeCollection: { __typename: 'Collection' as const, id } };
      client.cache.write({ dataId: 'ROOT_MUTATION', query: RemoveCollectionDocument, variables, result });
      return true;
    },
  });
}

import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { useDeletion } from '../../shell/useDeletion';
import { CollectionExistsDocument, RemoveCollectionDocument } from './RemoveCollection.generated';

export function useDeleteCollection() {
  const client = useGraphqlClient();
  const [remove] = useMutation(RemoveCollectionDocument);

  return useDeletion({
    remove: (id) => remove({ variables: { id } }),
    async isGone(id) {
      const variables = { id };
      const { data } = await client.query({ query: CollectionExistsDocument, variables, fetchPolicy: 'network-only' });
      if (!data || data.collection) return false;
      // The answer that never came takes its row out of the lists, too.
      const result = { removeCollection: { __typename: 'Collection' as const, id } };
      client.cache.write({ dataId: 'ROOT_MUTATION', query: RemoveCollectionDocument, variables, result });
      return true;
    },
  });
}

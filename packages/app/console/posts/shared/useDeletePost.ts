import { isTransportFailure } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { DeletePostDocument } from '~/data/documents/DeletePost.generated';
import { PostExistsDocument } from './PostExists.generated';

/** Deletes a post. It rejects only while the post is there: after a lost answer the server is asked. */
export function useDeletePost() {
  const client = useGraphqlClient();
  const [remove] = useMutation(DeletePostDocument);

  return async (postId: string) => {
    try {
      await remove({ variables: { postId } });
    } catch (error) {
      if (!isTransportFailure(error)) throw error;
      const { data } = await client.query({ query: PostExistsDocument, variables: { postId }, fetchPolicy: 'network-only' });
      if (!data || data.post) throw error;
      client.cache.evict({ id: client.cache.identify({ __typename: 'Post', id: postId }) });
    }
  };
}

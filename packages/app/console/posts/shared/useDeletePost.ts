/*
 * Deletes a post through `useSettle`, with a check that asks the server whether the post is gone.
 */
import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { DeletePostDocument } from './DeletePost.generated';
import { PostExistsDocument } from './PostExists.generated';

export function useDeletePost() {
  const client = useGraphqlClient();
  const [remove] = useMutation(DeletePostDocument);

  return useSettle({
    act: (postId: string, requestId) => remove({ variables: { postId }, requestId }),
    async isDone(postId) {
      const { data } = await client.query({ query: PostExistsDocument, variables: { postId }, fetchPolicy: 'network-only' });
      // No data leaves the outcome unknown, which counts as not deleted.
      if (!data || data.post) return false;
      // Learning that the post is gone doesn't remove its cached entity, which lists may still
      // refer to.
      client.cache.evict({ id: client.cache.identify({ __typename: 'Post', id: postId }) });
      return true;
    },
  });
}

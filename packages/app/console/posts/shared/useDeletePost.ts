import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { DeletePostDocument } from './DeletePost.generated';
import { useDeletion } from '../../shell/useDeletion';
import { PostExistsDocument } from './PostExists.generated';

export function useDeletePost() {
  const client = useGraphqlClient();
  const [remove] = useMutation(DeletePostDocument);

  return useDeletion({
    remove: (postId) => remove({ variables: { postId } }),
    async isGone(postId) {
      const { data } = await client.query({ query: PostExistsDocument, variables: { postId }, fetchPolicy: 'network-only' });
      if (!data || data.post) return false;
      client.cache.evict({ id: client.cache.identify({ __typename: 'Post', id: postId }) });
      return true;
    },
  });
}

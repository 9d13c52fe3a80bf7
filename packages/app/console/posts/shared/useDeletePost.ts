import { useRef } from 'react';
import { isTransportFailure } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { DeletePostDocument } from '~/data/documents/DeletePost.generated';
import { useRefetchUntilAnswered } from '../../../features/gacha-store-wallet/shared/useRefetchUntilAnswered';
import { PostExistsDocument } from './PostExists.generated';

/** Deletes a post. After a lost answer the server is asked whether it is there: only then the deletion has failed. */
export function useDeletePost() {
  const client = useGraphqlClient();
  const [remove] = useMutation(DeletePostDocument);
  const inDoubt = useRef('');
  const [readUntilAnswered] = useRefetchUntilAnswered(() => isGone(inDoubt.current));

  async function isGone(postId: string) {
    const { data } = await client.query({ query: PostExistsDocument, variables: { postId }, fetchPolicy: 'network-only' });
    if (!data || data.post) return false;
    client.cache.evict({ id: client.cache.identify({ __typename: 'Post', id: postId }) });
    return true;
  }

  return async (postId: string) => {
    try {
      await remove({ variables: { postId } });
    } catch (error) {
      if (!isTransportFailure(error)) throw error;
      inDoubt.current = postId;
      const isDone = await isGone(postId).catch(() => void readUntilAnswered());
      if (!isDone) throw error;
    }
  };
}

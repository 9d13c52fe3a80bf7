/*
 * Sends the block mutation and, if its answer was lost, asks the server whether the block took
 * effect.
 */
import { isTransportFailure } from '~/data/client/OperationError';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { BlockedUsersDocument, BlockUserDocument } from './BlockUser.generated';

/** Blocks a fan or an artist. Rejects only when they aren't blocked. */
export function useBlockUser() {
  const [block] = useMutation(BlockUserDocument);
  const [read] = useLazyQuery(BlockedUsersDocument, { fetchPolicy: 'network-only' });

  return async (userId: string) => {
    try {
      await block({ variables: { id: userId } });
    } catch (error) {
      // Any other error is thrown on unchecked. If this read fails too, the mutation's original
      // error is the one thrown.
      const answer = isTransportFailure(error) ? await read().catch(() => undefined) : undefined;
      if (!answer?.data?.user?.blockedUsers?.includes(userId)) throw error;
    }
  };
}

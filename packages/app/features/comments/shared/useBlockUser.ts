import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { BlockedUsersDocument, BlockUserDocument } from './BlockUser.generated';

/** Blocks a fan or an artist. Rejects only when they aren't blocked. */
export function useBlockUser() {
  const client = useGraphqlClient();
  const [block] = useMutation(BlockUserDocument);
  return useSettle({
    act: (id: string, requestId) => block({ variables: { id }, requestId }),
    async isDone(id: string) {
      const { data } = await client.query({ query: BlockedUsersDocument, fetchPolicy: 'network-only' });
      const isBlocked = data?.user?.blockedUsers?.includes(id) ?? false;
      if (isBlocked) {
        // The mutation's own answer may be lost, so write it into the cache by hand: the lists then drop what they have said.
        const result = { blockUser: data?.user };
        client.cache.write({ dataId: 'ROOT_MUTATION', query: BlockUserDocument, variables: { id }, result });
      }
      return isBlocked;
    },
  });
}

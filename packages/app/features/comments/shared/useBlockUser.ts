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
      return data?.user?.blockedUsers?.includes(id) ?? false;
    },
  });
}

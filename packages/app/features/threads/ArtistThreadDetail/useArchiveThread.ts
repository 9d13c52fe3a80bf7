/*
 * Pairs the mutation that archives a thread with a check whether it is really gone, and hands both
 * to `useSettle`.
 */
import { useSettle } from '~/core/forms/useSettle';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ArchiveArtistThreadChannelDocument } from './ArtistThreadDetail.generated';

/** Deletes a thread. `isThere` asks the server. */
export function useArchiveThread(isThere: () => Promise<boolean>) {
  const { cache } = useGraphqlClient();
  const [archive] = useMutation(ArchiveArtistThreadChannelDocument);
  return useSettle({
    act: (id: string, requestId) => archive({ variables: { archiveArtistThreadChannelId: id }, requestId }),
    async isDone(id: string) {
      if (await isThere()) return false;
      // Runs only once the server no longer has the thread; without it, the cached object would
      // remain for other screens to show.
      cache.evict({ id: cache.identify({ __typename: 'ArtistThreadChannel', id }) });
      return true;
    },
  });
}

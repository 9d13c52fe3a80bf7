import { isTransportFailure } from '~/data/client/OperationError';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ArchiveArtistThreadChannelDocument } from './ArtistThreadDetail.generated';

/** Deletes a thread. Rejects only while it is there: after a lost answer `isThere` asks the server. */
export function useArchiveThread(isThere: () => Promise<boolean>) {
  const { cache } = useGraphqlClient();
  const [archive] = useMutation(ArchiveArtistThreadChannelDocument);

  return async (id: string) => {
    try {
      await archive({ variables: { archiveArtistThreadChannelId: id } });
    } catch (error) {
      if (!isTransportFailure(error) || (await isThere())) throw error;
      cache.evict({ id: cache.identify({ __typename: 'ArtistThreadChannel', id }) });
    }
  };
}

/*
 * Loads an artist's gachas ten at a time, along with the artist's name and current live stream.
 * `loading` and `failed` hold only while there is no data, so a later fetch or error leaves the
 * list standing.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { ArtistGachasDocument } from './ArtistGachas.generated';

const limit = 10;

export function useArtistGachas() {
  const { query } = useRouter().router;
  const { showError } = useMessage();
  // The address of the page goes before the configured artist.
  const artistId = query.artistId ?? EnvironmentConfig.artistId;
  const { data, loading, error, fetchMore, refetch } = useQuery(ArtistGachasDocument, {
    variables: { gachasArtistId: artistId, gachasPageInput: { limit } },
    onError: showError,
  });
  const artistGachas = data?.gachas;
  const cursor = artistGachas?.pageInfo.endCursor;

  return {
    state: {
      artistId,
      artistName: data?.artist?.displayName,
      artistGachas,
      hasNextPage: artistGachas?.pageInfo.hasNextPage ?? false,
      loading: loading && !data,
      failed: !!error && !data,
      liveStreamId: data?.artist?.currentLive?.id,
    },
    actions: {
      // The page input is given whole, so `limit` is repeated beside the cursor.
      onFetchMore: () => fetchMore({ variables: { gachasPageInput: { limit, cursor } } }),
      // The rejection is dropped here; `onError` reports errors of the query.
      onLoadAgain: () => refetch().catch(() => undefined),
    },
  };
}

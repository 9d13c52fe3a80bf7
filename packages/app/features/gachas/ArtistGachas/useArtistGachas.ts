/*
 * Queries one artist's gachas in pages of ten and returns them as screen state, with the artist's
 * name and live stream.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { ArtistGachasDocument } from './ArtistGachas.generated';

export function useArtistGachas() {
  // The default applies only if the query has no artistId at all.
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { data, page, list } = usePagedList(ArtistGachasDocument, ({ gachas }) => gachas, {
    variables: { gachasArtistId: artistId, gachasPageInput: { limit: 10 } },
    pageVariable: 'gachasPageInput',
  });
  // Both names stay undefined until data arrives.
  const { displayName, currentLive } = data?.artist ?? {};
  return { state: { artistId, artistName: displayName, liveStreamId: currentLive?.id, gachas: page, list }, actions: {} };
}

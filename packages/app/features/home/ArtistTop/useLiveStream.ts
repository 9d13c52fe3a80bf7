import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useQuery } from '~/data/client/useQuery';
import { ArtistLiveStreamDocument } from '~/data/documents/ArtistLiveStream.generated';

const pause = 10_000;

/** The artist's present live stream, looked up again and again while the screen is in view. */
export function useLiveStream(artistId: string) {
  const { isActive } = useActiveScreen();
  const { data } = useQuery(ArtistLiveStreamDocument, {
    variables: { artistId },
    skip: !EnvironmentConfig.modules.liveStream,
    fetchPolicy: 'network-only',
    pollInterval: isActive ? pause : 0,
  });
  return data?.artist?.currentLive ?? null;
}

/*
 * Asks the server for the artist's current stream and gives null while there is no answer or no
 * stream.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useQuery } from '~/data/client/useQuery';
import { ArtistLiveStreamDocument } from '~/data/documents/ArtistLiveStream.generated';

/**
 * In milliseconds, so ten seconds.
 */
const pollInterval = 10_000;

/** The artist's current live stream, polled while the screen is active. */
export function useLiveStream(artistId: string) {
  const { isActive } = useActiveScreen();
  // An interval of 0 stops the polling. `network-only` keeps a cached stream from being taken for
  // the current one.
  const { data } = useQuery(ArtistLiveStreamDocument, {
    variables: { artistId },
    skip: !EnvironmentConfig.modules.liveStream,
    fetchPolicy: 'network-only',
    pollInterval: isActive ? pollInterval : 0,
  });
  return data?.artist?.currentLive ?? null;
}

import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { currentArtistVar } from '~/core/frame/currentArtistVar';
import { useQuery } from '~/data/client/useQuery';
import { useReturnOnNewDay } from '../shared/useReturnOnNewDay';
import { ArtistTopDocument, ArtistTopForGuestDocument } from './ArtistTop.generated';

/** All that the page shows of an artist: for fans with what is their own, for guests without. */
export function useArtistTopData(artistId: string) {
  const { user } = useCurrentUser();
  const variables = {
    artistId,
    missionsTypeFilter: ['quiz' as const, 'item_collect' as const],
    artistThreadChannelsInput: { artistId, options: { orderBy: 'created_at' as const } },
  };
  // Tells when the server has answered, also when it says what is known already.
  const notifyOnNetworkStatusChange = true;
  const asFan = useQuery(ArtistTopDocument, {
    variables: { ...variables, rankingArtistId: artistId, organizationFolloweesPageInput: { limit: 30 } },
    skip: !user,
    notifyOnNetworkStatusChange,
    onCompleted: ({ artist }) => artist && currentArtistVar(artist),
  });
  const asGuest = useQuery(ArtistTopForGuestDocument, { variables, skip: !!user, notifyOnNetworkStatusChange });
  const { refetch, error } = user ? asFan : asGuest;
  useReturnOnNewDay(() => refetch());

  // A record that the cache has just lost is on its way back: the page stands meanwhile.
  const forFan = asFan.data ?? asFan.previousData;
  const data = forFan ?? asGuest.data ?? asGuest.previousData;
  return {
    data,
    forFan,
    isAnswered: asFan.networkStatus === NetworkStatus.ready,
    loading: !data && !error,
    isUnknown: data?.artist === null,
    /** Given only when there is nothing to show but that it couldn't be loaded. */
    onLoadAgain: data || !error ? undefined : () => refetch().catch(() => undefined),
  };
}

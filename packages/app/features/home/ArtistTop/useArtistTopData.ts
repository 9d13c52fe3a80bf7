import { NetworkStatus } from '@apollo/client';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { fanMissionTypes } from '~/features/missions/shared/fanMissionTypes';
import { useOnNewDay } from '../shared/useOnNewDay';
import { ArtistTopDocument, ArtistTopForGuestDocument } from './ArtistTop.generated';

/** The data of an artist's home. Signed-in fans also get their own: their ranking and bonuses, and whom they follow. */
export function useArtistTopData(artistId: string) {
  const { user } = useCurrentUser();
  const variables = {
    artistId,
    missionsTypeFilter: fanMissionTypes,
    artistThreadChannelsInput: { artistId, options: { orderBy: 'created_at' as const } },
  };
  // Rerenders when the server has answered, even if the answer changes nothing.
  const notifyOnNetworkStatusChange = true;
  const asFan = useQuery(ArtistTopDocument, {
    variables: { ...variables, rankingArtistId: artistId, organizationFolloweesPageInput: { limit: 30 } },
    skip: !user,
    notifyOnNetworkStatusChange,
  });
  const asGuest = useQuery(ArtistTopForGuestDocument, { variables, skip: !!user, notifyOnNetworkStatusChange });
  const answer = user ? asFan : asGuest;
  useOnNewDay(() => answer.refetch());

  // If the cache loses one of the records, the query loads it again; until then the page shows its last data.
  const forFan = asFan.data ?? asFan.previousData;
  const data = forFan ?? asGuest.data ?? asGuest.previousData;
  return {
    data,
    forFan,
    isAnswered: asFan.networkStatus === NetworkStatus.ready,
    loading: !data?.artist,
    failure: getLoadFailure(answer, data?.artist),
  };
}

import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { ArtistStoreDocument, ArtistStoreForGuestDocument } from './ArtistStore.generated';

export function useArtistStore() {
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { user } = useCurrentUser();
  // The first query fails for guests, who have no balance, and may fail for others. The store is shown without it.
  const { data } = useQuery(ArtistStoreDocument, { variables: { artistId } });
  const { data: forGuest } = useQuery(ArtistStoreForGuestDocument, { variables: { artistId } });
  const { artist } = data ?? forGuest ?? {};

  return {
    state: {
      artistId,
      isLoggedIn: !!user,
      point: data?.prepaidPointBalance?.formattedPrepaidPointBarance ?? '',
      liveStreamId: artist?.currentLive?.id,
    },
    actions: {},
  };
}

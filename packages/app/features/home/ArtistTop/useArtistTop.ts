/*
 * Gathers what an artist's home shows and does into one `state` and one `actions` object. The
 * artist's id comes first, since the queries, the follow actions, the live stream and sharing
 * depend on it. `data` serves guests and fans alike, while `forFan` exists only for fans, so
 * values taken from it need a fallback.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useRouter } from '~/core/router/useRouter';
import { getFirstNodes } from '~/core/widgets/getFirstNodes';
import { useLikePost } from '~/features/posts/shared/useLikePost';
import { useLoginBonus } from '../shared/loginBonus/useLoginBonus';
import { useReturnPath } from '../shared/useReturnPath';
import { useUserReload } from '../shared/useUserReload';
import { useArtistTopData } from './useArtistTopData';
import { useFollowArtist } from './useFollowArtist';
import { useLiveStream } from './useLiveStream';
import { useShareArtist } from './useShareArtist';

export function useArtistTop() {
  // A route without an `artistId` falls back to the configured artist.
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { data, forFan, isAnswered, loading, failure } = useArtistTopData(artistId);
  const artist = data?.artist ?? null;
  const ranking = forFan?.artistRankings;
  // `forFan` can be data kept from before a reload, so the bonuses get it only while the fan's
  // query is ready.
  const { onObtain, onObtainLoginBonus, ...bonuses } = useLoginBonus(isAnswered ? forFan : undefined);
  const { follow, unfollow } = useFollowArtist(artistId, artist);
  useReturnPath();
  useUserReload(!loading && EnvironmentConfig.applicationType === 'standalone');

  // Some hooks are called inside this object, so none of its entries may become conditional. Later
  // keys win over the spread side menu data. For `myRanking`, an inactive or absent ranking gives
  // false, and an active one without an entry for the fan gives null.
  return {
    state: {
      ...useSideMenuData(forFan?.user),
      loading,
      failure,
      artistId,
      artist,
      /** Null for guests. */
      profile: forFan?.artist ?? null,
      newGachas: getFirstNodes(data?.gachas) ?? [],
      newMissions: getFirstNodes(data?.missionsWithFilteres) ?? [],
      newPosts: getFirstNodes(artist?.posts) ?? [],
      newThreads: getFirstNodes(data?.artistThreadChannels) ?? [],
      /** The fan's own plan, else the artist's first one. */
      membership: artist?.patron?.subscription ?? artist?.subscription ?? null,
      banners: artist?.banners ?? [],
      liveStream: useLiveStream(artistId),
      isBlocked: forFan?.artist?.isBlocked ?? false,
      /** Null for fans without points, false if there is no ranking. */
      myRanking: ranking?.status === 'active' && (ranking.latestRankingPeriod?.myRanking ?? null),
      hasMission: [forFan?.missionsWithFilteres, forFan?.artistStepMissions].some((page) => !!page?.edges.length),
      ...bonuses,
    },
    actions: {
      onFollow: follow,
      onUnfollow: unfollow,
      onLikePost: useLikePost(),
      onClickShare: useShareArtist(artistId, forFan?.artist ?? artist),
      onObtain,
      onObtainLoginBonus,
    },
  };
}

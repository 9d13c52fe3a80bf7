/*
 * Gathers everything the home shows and does into one `state` and one `actions` object. The
 * query's data first feeds the side effects for bonuses, reloading and analytics, and is then
 * reshaped into short lists without blocked users. Fields that haven't been loaded stay undefined
 * on the way, because `isComing` recognises a loading part by that.
 */
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { getFirstNodes } from '~/core/widgets/getFirstNodes';
import { RankingPeriodType, RankingStatus } from '~/data/types/schema.generated';
import { useLikePost } from '~/features/posts/shared/useLikePost';
import { useLoginBonus } from '../shared/loginBonus/useLoginBonus';
import { useReturnPath } from '../shared/useReturnPath';
import { useUserReload } from '../shared/useUserReload';
import { useGlobalHomeData } from './useGlobalHomeData';
import { useIdentify } from './useIdentify';
import { useLikeComment } from './useLikeComment';

export function useGlobalHome() {
  const { home, isAnswered, isComing, failed } = useGlobalHomeData();
  const { user, organization } = home;
  // The data may be partial until the query is ready, so the bonuses get undefined instead of a
  // half-filled home. The same happens during a refetch.
  const { onObtain, onObtainLoginBonus, ...bonuses } = useLoginBonus(isAnswered ? home : undefined);
  useReturnPath();
  useUserReload(organization?.banners !== undefined);
  useIdentify({ patrons: user?.organizationPatrons, campaigns: organization?.entryCampaignRankings });

  // Hides users as soon as they are blocked; the server leaves them out only in its next answer.
  const blockedUsers = user?.blockedUsers ?? [];
  // A missing author id counts as not blocked, so such an item stays. With `['b']` blocked, an
  // item by `b` goes, while one by `c` or without an id is kept.
  const isNotBlocked = (authorId: string | null | undefined) => !authorId || !blockedUsers.includes(authorId);

  // Keep the `?.` before each filter: a default of `[]` would make a loading list look empty. The
  // ranking filter runs after `getFirstNodes`, so it can leave fewer entries than that returned,
  // or none. In the feed, entries without data are dropped, and the author is `artistId` where the
  // data has that field, otherwise the commenter.
  return {
    state: {
      ...useSideMenuData(user),
      isComing,
      failed,
      blockedUsers,
      banners: organization?.banners,
      topDisplayArtistIds: organization?.topDisplayArtistIds,
      prepaidPointBalance: home.prepaidPointBalance,
      notifications: getFirstNodes(home.organizationOfficialNotifications, 3),
      organizationArtistRankings: getFirstNodes(home.organizationArtistRankings, 3)?.filter(
        ({ status, artistId, latestRankingPeriod }) =>
          status === RankingStatus.Active &&
          latestRankingPeriod?.periodType === RankingPeriodType.Monthly &&
          isNotBlocked(artistId),
      ),
      entryCampaignRankings: organization?.entryCampaignRankings,
      followArtistMissions: getFirstNodes(organization?.followArtistMissions)?.filter(({ artist }) => isNotBlocked(artist?.id)),
      followArtistGachas: getFirstNodes(organization?.followArtistGachas)?.filter(({ artistId }) => isNotBlocked(artistId)),
      feeds: getFirstNodes(user?.feeds)?.flatMap(({ id, data }) =>
        data && isNotBlocked('artistId' in data ? data.artistId : data.commenter?.id) ? [{ id, data }] : [],
      ),
      ...bonuses,
    },
    actions: { onLikePost: useLikePost(), onLikeComment: useLikeComment(), onObtain, onObtainLoginBonus },
  };
}

/*
 * Turns the home data into the state and actions of the screen. Rankings, missions, gachas and
 * feeds are first cut to a fixed length and then rid of blocked users, so three rankings with one
 * blocked artist leave two. A list that isn't there stays undefined instead of becoming empty.
 * Some hooks are called inside the returned object, so nothing may return before it.
 */
import { useMenuFacts } from '~/core/frame/useMenuFacts';
import { RankingPeriodType, RankingStatus } from '~/data/types/schema.generated';
import { useLoginBonus } from '../shared/loginBonus/useLoginBonus';
import { useLikePost } from '../shared/posts/useLikePost';
import { useFreshUser } from '../shared/useFreshUser';
import { useReturnPath } from '../shared/useReturnPath';
import { useGlobalHomeData } from './useGlobalHomeData';
import { useIdentify } from './useIdentify';
import { useLikeComment } from './useLikeComment';

/** The first of a list, into which another screen may have brought more. */
const first = <Node>(count: number, page: { edges: readonly { node: Node }[] } | null | undefined) =>
  page?.edges.slice(0, count).map(({ node }) => node);

export function useGlobalHome() {
  const { home, isAnswered, isComing, onLoadAgain } = useGlobalHomeData();
  const { user, organization } = home;
  // Until isAnswered holds, the bonus hook gets undefined, even if home already has data.
  const { onObtain, onObtainLoginBonus, ...bonuses } = useLoginBonus(isAnswered ? home : undefined);
  useReturnPath();
  useFreshUser(isAnswered);
  useIdentify({ patrons: user?.organizationPatrons, campaigns: organization?.entryCampaignRankings });

  // Whoever has just been blocked is gone at once, and not only with the next answer.
  const blockedUsers = user?.blockedUsers ?? [];
  // An entry without an author id passes, as there is nobody to look up among the blocked.
  const isWelcome = (authorId: string | null | undefined) => !authorId || !blockedUsers.includes(authorId);

  // A feed entry takes its author from artistId where its data has that key, otherwise from the
  // commenter; an entry without data is dropped.
  return {
    state: {
      ...useMenuFacts(user),
      isComing,
      onLoadAgain,
      blockedUsers,
      banners: organization?.banners,
      topDisplayArtistIds: organization?.topDisplayArtistIds,
      prepaidPointBalance: home.prepaidPointBalance,
      notifications: first(3, home.organizationOfficialNotifications),
      organizationArtistRankings: first(3, home.organizationArtistRankings)?.filter(
        ({ status, artistId, latestRankingPeriod }) =>
          status === RankingStatus.Active && latestRankingPeriod?.periodType === RankingPeriodType.Monthly && isWelcome(artistId),
      ),
      entryCampaignRankings: organization?.entryCampaignRankings,
      followArtistMissions: first(20, organization?.followArtistMissions)?.filter(({ artist }) => isWelcome(artist?.id)),
      followArtistGachas: first(20, organization?.followArtistGachas)?.filter(({ artistId }) => isWelcome(artistId)),
      feeds: first(20, user?.feeds)?.flatMap(({ id, data }) =>
        data && isWelcome('artistId' in data ? data.artistId : data.commenter?.id) ? [{ id, data }] : [],
      ),
      ...bonuses,
    },
    actions: { onLikePost: useLikePost(), onLikeComment: useLikeComment(), onObtain, onObtainLoginBonus },
  };
}

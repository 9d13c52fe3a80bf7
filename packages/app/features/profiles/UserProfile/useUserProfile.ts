import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { listStandings } from '../shared/listStandings';
import { UserProfileDocument } from './UserProfile.generated';

export function useUserProfile() {
  const { userId = '' } = useRouter().router.query;
  const answer = useQuery(UserProfileDocument, {
    variables: { id: userId, userId, pageInputCollection: { limit: 10 } },
  });
  const { user, organization, ownedUserCollections, organizationArtistRankings } = answer.data ?? {};

  return {
    state: {
      loading: !user,
      user: user ?? null,
      userId,
      /** True even if the fan has taken both wallpaper and avatar away again. */
      isCustom: Boolean(user?.customProfile),
      rankings: organization?.entryCampaignRankings,
      items: user?.organizationPortfolios,
      // The record of a collection stays when the fan gives away its last item.
      collections: ownedUserCollections?.edges.filter(({ node }) => (node.itemOwnedCount ?? 0) >= 1),
      organizationArtistRankings: listStandings(
        organizationArtistRankings?.edges.filter(({ node }) => node.latestRankingPeriod !== null),
      ),
      failure: getLoadFailure(answer, user),
    },
    actions: {},
  };
}

/*
 * Loads a campaign by its code and decides which ranking to show with it. The type that results
 * from the campaign and the chosen tab is passed on to the hook that reads the rankings.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAddressChoice } from '~/core/router/useAddressChoice';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { CampaignRankers, CampaignRankingType } from '~/data/types/schema.generated';
import { CampaignDetailDocument } from './CampaignDetail.generated';
import { useCampaignRankings } from './useCampaignRankings';

/**
 * A tab's number is its index here: 0 for artists, 1 for users.
 */
const rankingTypes = [CampaignRankingType.Artist, CampaignRankingType.User];

export function useCampaignDetail() {
  const { campaignId = '', artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { data, loading, error } = useQuery(CampaignDetailDocument, { variables: { code: campaignId } });
  const [chosen, choose] = useAddressChoice('ranking', rankingTypes);
  const campaign = data?.campaign;
  const { rankingType } = campaign ?? {};
  // The choice counts only where the campaign has both rankings. Until the campaign is loaded the
  // type is undefined.
  const type = rankingType === CampaignRankers.Both ? chosen : (rankingType ?? undefined);
  const { onLoadAgain, ...rankings } = useCampaignRankings({ campaignId, artistId, type });

  // An error is no failure as long as a campaign is there to show. An unknown tab number falls
  // back to artists.
  return {
    state: {
      ...rankings,
      campaign,
      loading,
      failure: error && !campaign ? ('failed' as const) : data && !campaign ? ('notFound' as const) : undefined,
      hasOneRanking: !!campaign && rankingType !== CampaignRankers.Both,
      tab: rankingTypes.indexOf(type ?? chosen),
    },
    actions: { onClickTab: (tab: number) => choose(rankingTypes[tab] ?? CampaignRankingType.Artist), onLoadAgain },
  };
}

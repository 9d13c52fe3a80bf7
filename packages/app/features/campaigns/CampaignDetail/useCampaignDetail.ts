/*
 * Gathers the state of a campaign's page: the campaign, its rankings and the tab in view. The
 * campaign's answer settles `type`, and `type` drives useCampaignRankings, so no ranking is
 * fetched before the campaign is known.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useQueryParam } from '~/core/router/useQueryParam';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { CampaignRankers, CampaignRankingType } from '~/data/types/schema.generated';
import { CampaignDetailDocument } from './CampaignDetail.generated';
import { useCampaignRankings } from './useCampaignRankings';

/**
 * The order is that of the tabs: `tab` is an index into this list, and onClickTab turns an index
 * back into a type.
 */
const rankingTypes = [CampaignRankingType.Artist, CampaignRankingType.User];

export function useCampaignDetail() {
  const { campaignId = '', artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const answer = useQuery(CampaignDetailDocument, { variables: { code: campaignId } });
  const [chosen, choose] = useQueryParam('ranking', rankingTypes);
  const campaign = answer.data?.campaign;
  const { rankingType } = campaign ?? {};
  // The query parameter counts only when the campaign has both rankings. Otherwise the campaign's
  // own type is taken, or undefined if it matches neither.
  const type = rankingType === CampaignRankers.Both ? chosen : rankingTypes.find((one) => one === rankingType);
  const { onRetry, ...rankings } = useCampaignRankings({ campaignId, artistId, type });

  // Until the campaign is known, `hasRanking` is already true and `hasOneRanking` still false.
  return {
    state: {
      ...rankings,
      campaign,
      loading: !campaign,
      failure: getLoadFailure(answer, campaign),
      hasRanking: !campaign || !!type,
      hasOneRanking: !!campaign && rankingType !== CampaignRankers.Both,
      tab: rankingTypes.indexOf(type ?? chosen),
    },
    actions: { onClickTab: (tab: number) => choose(rankingTypes[tab] ?? CampaignRankingType.Artist), onRetry },
  };
}

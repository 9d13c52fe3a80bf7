import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAddressChoice } from '~/core/router/useAddressChoice';
import { useRouter } from '~/core/router/useRouter';
import { whyMissing } from '~/core/screen/whyMissing';
import { useQuery } from '~/data/client/useQuery';
import { CampaignRankers, CampaignRankingType } from '~/data/types/schema.generated';
import { CampaignDetailDocument } from './CampaignDetail.generated';
import { useCampaignRankings } from './useCampaignRankings';

const rankingTypes = [CampaignRankingType.Artist, CampaignRankingType.User];

export function useCampaignDetail() {
  const { campaignId = '', artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const answer = useQuery(CampaignDetailDocument, { variables: { code: campaignId } });
  const [chosen, choose] = useAddressChoice('ranking', rankingTypes);
  const campaign = answer.data?.campaign;
  const { rankingType } = campaign ?? {};
  const type = rankingType === CampaignRankers.Both ? chosen : rankingTypes.find((one) => one === rankingType);
  const { onLoadAgain, ...rankings } = useCampaignRankings({ campaignId, artistId, type });

  return {
    state: {
      ...rankings,
      campaign,
      loading: !campaign,
      failure: whyMissing(answer, campaign),
      hasRanking: !campaign || !!type,
      hasOneRanking: !!campaign && rankingType !== CampaignRankers.Both,
      tab: rankingTypes.indexOf(type ?? chosen),
    },
    actions: { onClickTab: (tab: number) => choose(rankingTypes[tab] ?? CampaignRankingType.Artist), onLoadAgain },
  };
}

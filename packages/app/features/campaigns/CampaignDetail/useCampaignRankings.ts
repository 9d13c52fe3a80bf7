import { useEffect, useEffectEvent } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { CampaignRankingType } from '~/data/types/schema.generated';
import { CampaignArtistRankingDocument, CampaignUserRankingDocument } from './CampaignDetail.generated';

interface RankedCampaign {
  campaignId: string;
  artistId: string;
  /** The ranking in view; nothing until the campaign is known. */
  type: CampaignRankingType | undefined;
}

/** A campaign's rankings, each fetched whenever its tab is shown, and when the user returns to the application. */
export function useCampaignRankings({ campaignId, artistId, type }: RankedCampaign) {
  const { analytics } = useAnalytics();
  const [loadArtists, artists] = useLazyQuery(CampaignArtistRankingDocument);
  const [loadUsers, users] = useLazyQuery(CampaignUserRankingDocument);

  async function fetchRanking(rankingType: CampaignRankingType) {
    const load = rankingType === CampaignRankingType.User ? loadUsers : loadArtists;
    // The error is shown in the ranking's place.
    const answer = await load({ variables: { inputs: { code: campaignId, type: rankingType, artistId } } }).catch(
      () => undefined,
    );
    const ranking = answer?.data?.campaignRanking;
    if (ranking && 'ranker' in ranking && !ranking.ranker?.length)
      analytics?.track('impression_noData', {
        applicationKey: EnvironmentConfig.applicationKey,
        campaignId,
        name: 'campaignDetail',
      });
  }
  const onShowRanking = useEffectEvent(fetchRanking);
  useEffect(() => {
    if (!type) return;
    void onShowRanking(type);
    const refresh = () => document.visibilityState === 'visible' && void onShowRanking(type);
    document.addEventListener('visibilitychange', refresh);
    return () => document.removeEventListener('visibilitychange', refresh);
  }, [type]);

  const ofArtists = artists.data?.campaignRanking;
  const ofUsers = users.data?.campaignRanking;
  return {
    // Undefined while it is on its way, null where there is none yet.
    campaignArtistRanking: ofArtists?.__typename === 'ArtistCampaignRanking' ? ofArtists : artists.data && null,
    campaignUserRanking: ofUsers?.__typename === 'UserCampaignRanking' ? ofUsers : users.data && null,
    artistRankingFailed: !!artists.error,
    userRankingFailed: !!users.error,
    onRetry: () => type && fetchRanking(type),
  };
}

/*
 * Shows one ranking of a campaign, of artists or of users, in one of five forms: nothing, a retry
 * prompt, skeleton rows, an empty message or the ranked rows. The checks run in that order, so
 * rows are built only from a ranking that has rankers. A tap on a row is reported to analytics
 * with that ranker's id.
 */
import Typography from '@mui/material/Typography';
import { balancedText, Fade } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import type { ArtistCampaignRankingFragment, UserCampaignRankingFragment } from './CampaignDetail.generated';
import { CampaignRankerRow, CampaignRankerRowSkeleton, type Ranker } from './CampaignRankerRow';

interface CampaignRankingListProps {
  /** Undefined while it is on its way, null where there is none yet. */
  campaignRanking: ArtistCampaignRankingFragment | UserCampaignRankingFragment | null | undefined;
  failed: boolean;
  onRetry: () => void;
}

export function CampaignRankingList({ campaignRanking, failed, onRetry }: CampaignRankingListProps) {
  const { t } = useTranslator('campaignDetail');
  const { analytics } = useAnalytics();
  if (campaignRanking === null) return null;
  // Null has returned above, so this is undefined: still on its way, or failed. A ranking that is
  // present is shown even when `failed` is true.
  if (!campaignRanking) {
    if (failed) return <RetryPrompt onRetry={onRetry} />;
    // The first of the five placeholders has the solo form, like the `myRank` row below.
    return [true, false, false, false, false].map((isSolo, index) => <CampaignRankerRowSkeleton key={index} isSolo={isSolo} />);
  }

  const { myRank } = campaignRanking;
  const rankers: readonly Ranker[] = campaignRanking.ranker ?? [];
  // An empty ranking shows the message alone, even if `myRank` is set.
  if (!rankers.length) {
    return <Typography sx={{ my: 6, textAlign: 'center', ...balancedText }}>{t('rankerEmptyMessage')}</Typography>;
  }

  // Takes the ranker and returns the handler for its row. A ranker with `artistId` is reported
  // under the tab 'artist', any other by its `userId`.
  const trackClick = (ranker: Ranker) => () =>
    analytics?.track('click_select', {
      applicationKey: EnvironmentConfig.applicationKey,
      ...('artistId' in ranker ? { artistId: ranker.artistId, tab: 'artist' } : { userId: ranker.userId, tab: 'user' }),
      name: 'campaignDetail',
    });
  return (
    <>
      {myRank && <CampaignRankerRow ranker={myRank} isSolo onClick={trackClick(myRank)} />}
      {rankers.map((ranker) => (
        <Fade key={'artistId' in ranker ? ranker.artistId : ranker.userId}>
          <CampaignRankerRow ranker={ranker} onClick={trackClick(ranker)} />
        </Fade>
      ))}
    </>
  );
}

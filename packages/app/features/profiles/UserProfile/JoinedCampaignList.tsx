/*
 * Renders a headed section that moves between three states: three skeleton rows while `loading`,
 * an empty message once loading is over with nothing to show, and otherwise one row for each
 * ranking. The two placeholders depend on `loading`, while the rows depend on `rankings` alone. A
 * row pairs a thumbnail with the fan's own standing, and the standing is left out for a ranking
 * that has no `myRank`.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { EmptySectionMessage } from '~/core/widgets/EmptySectionMessage';
import { ListRowSkeleton } from '~/core/widgets/ListRowSkeleton';
import type { EntryCampaignRankingConnectionFragment } from '~/data/documents/fragments/EntryCampaignRankingConnection.generated';
import { CampaignStanding } from '~/features/campaigns/shared/CampaignStanding';
import { useTranslator } from '~/locales/useTranslator';

interface JoinedCampaignListProps {
  loading: boolean;
  /**
   * Undefined, null and an empty array are treated alike: each gives the empty message once
   * `loading` is false.
   */
  rankings?: readonly EntryCampaignRankingConnectionFragment[] | null;
}

/** Campaigns in which a fan collects points. */
export function JoinedCampaignList({ loading, rankings }: JoinedCampaignListProps) {
  const { t } = useTranslator('userProfile');
  return (
    <Box component="section" sx={{ px: 5 }}>
      <Typography variant="h5" component="h2" sx={{ mb: 4 }}>
        {t('joinCampaign')}
      </Typography>
      {loading && Array.from({ length: 3 }, (_, index) => <ListRowSkeleton key={index} />)}
      {!loading && !rankings?.length && <EmptySectionMessage description={t('campaignNotExist')} />}
      <Stack spacing={5}>
        {rankings?.map(({ id, thumbnail, myRank }) => (
          <Stack key={id} direction="row" spacing={4} sx={{ alignItems: 'center' }}>
            <Avatar
              variant="square"
              src={thumbnail?.smallUri || undefined}
              alt={myRank?.displayName ?? ''}
              sx={{ flex: 'none', width: 100, height: 64 }}
            />
            {myRank && <CampaignStanding {...myRank} />}
          </Stack>
        ))}
      </Stack>
    </Box>
  );
}

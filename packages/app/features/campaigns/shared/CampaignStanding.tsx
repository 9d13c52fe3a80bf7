/*
 * Shows the rank in large type with its label, and below it the name at the left and the points at
 * the right.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { EntryCampaignRankingConnectionFragment } from '~/data/documents/fragments/EntryCampaignRankingConnection.generated';
import { useTranslator } from '~/locales/useTranslator';

/** The rank, name and points of a participant in a campaign. */
export function CampaignStanding({ rank, displayName, point }: NonNullable<EntryCampaignRankingConnectionFragment['myRank']>) {
  const { t } = useTranslator();
  // `minWidth: 0` lets the box become narrower than its content, so that `noWrap` can cut a long
  // name short. The points have `flex: 'none'` and keep their full width.
  return (
    <Box sx={{ flex: 1, minWidth: 0 }}>
      <Typography component="span">
        <Typography variant="h2" component="span">
          {rank}
        </Typography>
        {t('rank')}
      </Typography>
      <Box sx={{ display: 'flex', gap: 4, justifyContent: 'space-between' }}>
        <Typography variant="body2" component="span" noWrap>
          {displayName}
        </Typography>
        <Typography variant="body2" component="span" sx={{ flex: 'none', color: 'text.hint' }}>
          <span>{point}</span>pt
        </Typography>
      </Box>
    </Box>
  );
}

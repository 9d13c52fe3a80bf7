/*
 * Shows one campaign of the list: its thumbnail, its title above a chip for its period, and the
 * entry link or sign at the end. The row holds no state, and what it shows follows from the
 * campaign passed in.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { memo } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { PeriodChip } from '../../shell/PeriodChip';
import { CampaignEntryStatusAction } from './CampaignEntryStatusAction';
import type { ConsoleCampaignBoxFragment } from './ConsoleCampaigns.generated';

/**
 * Maps the campaign's status to the chip's state, for example `willOpen` to `upcoming`. The chip's
 * text is translated from the status itself.
 */
const states = { open: 'running', willOpen: 'upcoming', ended: 'over' } as const;

/**
 * Memoized, so a row renders again for a new campaign object but not merely because the list
 * around it did.
 */
export const ConsoleCampaignRow = memo(function ConsoleCampaignRow(props: { campaign: ConsoleCampaignBoxFragment }) {
  const { id, title, thumbnail, openStatus, entryStatus } = props.campaign;
  const { t } = useTranslator('consoleCampaigns');
  return (
    <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
      <Box sx={frame}>{thumbnail?.smallUri && <img src={thumbnail.smallUri} alt="" loading="lazy" style={picture} />}</Box>
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0, alignItems: 'flex-start' }}>
        <Typography
          variant="subtitle1"
          component="h2"
          sx={{ ...styleMixins.lineCamp(2), color: openStatus === 'ended' ? 'text.hint' : 'text.primary' }}
        >
          {title}
        </Typography>
        <PeriodChip state={states[openStatus]}>{t(openStatus)}</PeriodChip>
      </Stack>
      <CampaignEntryStatusAction id={id} title={title} entryStatus={entryStatus} />
    </Stack>
  );
});

/**
 * The fixed size and grey ground keep the rows aligned when a campaign has no thumbnail or it is
 * still loading.
 */
const frame = { flexShrink: 0, width: 100, height: 64, borderRadius: 1, overflow: 'hidden', bgcolor: 'grey.100' } as const;

/**
 * Fills the frame and crops what sticks out, instead of distorting the picture.
 */
const picture = { display: 'block', width: '100%', height: '100%', objectFit: 'cover' } as const;

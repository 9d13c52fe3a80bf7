/*
 * Shows a ticket balance as a picture beside an emphasized number.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { TypographyProps } from '@mui/material/Typography';
import { EmphasizedNumber, GachaTicketThumbnail } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface TicketCountBadgeProps {
  /**
   * Passed on without a fallback: a missing balance isn't turned into 0 here.
   */
  ticket?: number | null;
  src?: string;
  variant?: TypographyProps['variant'];
}

/** How many gacha tickets the fan holds. */
export function TicketCountBadge({ ticket, src = '', variant = 'h4' }: TicketCountBadgeProps) {
  // The label sits on a box with the role `img`, so assistive technology gets one name for the
  // picture, whatever the thumbnail renders inside.
  const { t } = useTranslator('iconButton');
  return (
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'center', height: 40, minWidth: 76, borderRadius: 5 }}>
      <Box role="img" aria-label={t('Ticket')} sx={{ width: 36, height: 32, mr: 2 }}>
        <GachaTicketThumbnail src={src} />
      </Box>
      <EmphasizedNumber variant={variant}>{ticket}</EmphasizedNumber>
    </Stack>
  );
}

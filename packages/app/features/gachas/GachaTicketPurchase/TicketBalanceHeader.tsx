/*
 * Shows the number of tickets held in large type under a caption, at the top of the ticket
 * purchase page.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import type { GachaTicketConnectionFragment } from '~/data/documents/fragments/GachaTicketConnection.generated';
import { useTranslator } from '~/locales/useTranslator';
import { TicketCountBadge } from '../shared/TicketCountBadge';

interface TicketBalanceHeaderProps {
  /**
   * May be missing or null; it goes to the badge unchanged, not as 0.
   */
  ticket?: number | null;
  /**
   * Used only for the small standard picture, with an empty source if there is none.
   */
  gachaTicket?: GachaTicketConnectionFragment | null;
}

export function TicketBalanceHeader({ ticket, gachaTicket }: TicketBalanceHeaderProps) {
  const { t } = useTranslator('ticketCharge');
  return (
    <Stack spacing={2} sx={{ alignItems: 'center', py: 5 }}>
      <Typography variant="caption" sx={{ color: 'text.secondary' }}>
        {t('gachaTicket')}
      </Typography>
      <TicketCountBadge ticket={ticket} src={gachaTicket?.thumbnails?.standard?.smallUri ?? ''} variant="h1" />
    </Stack>
  );
}

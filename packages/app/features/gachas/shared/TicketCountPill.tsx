/*
 * Puts a ticket picture and a number into the wallet's shared pill.
 */
import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { GachaTicketThumbnail } from 'morvel-ui';
import { AmountPill } from '~/features/wallet/shared/AmountPill';
import { useTranslator } from '~/locales/useTranslator';

interface TicketCountPillProps {
  /**
   * Not replaced if missing; a caller that wants a 0 has to pass it, as `TicketPlanRow` does.
   */
  ticket?: number | string | null;
  size?: 'medium' | 'large';
  src?: string;
  /**
   * Comes after the pill's height and minimum width and so can override them. `flat` lets it be
   * one style or an array.
   */
  sx?: SxProps<Theme>;
}

/** A number of gacha tickets. */
export function TicketCountPill({ ticket, size, src = '', sx = [] }: TicketCountPillProps) {
  const { t } = useTranslator('iconButton');
  return (
    <AmountPill
      size={size}
      unit={t('Ticket')}
      picture={
        <Box component="span" sx={{ width: 36, height: 32 }}>
          <GachaTicketThumbnail src={src} />
        </Box>
      }
      sx={[{ height: 20, minWidth: 56 }, sx].flat()}
    >
      {ticket}
    </AmountPill>
  );
}

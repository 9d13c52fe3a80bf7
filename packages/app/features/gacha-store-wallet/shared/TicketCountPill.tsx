/*
 * Draws a ticket count in a small pill with the ticket picture laid over its left end. The number
 * is aligned right, away from the picture.
 */
import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { EmphasizedNumber, GachaTicketThumbnail, joinSx } from 'morvel-ui';

interface TicketCountPillProps {
  ticket?: number | string | null;
  /**
   * Medium has a grey ground and small digits; large has no ground and heading-sized ones.
   */
  size?: 'medium' | 'large';
  src?: string;
  sx?: SxProps<Theme>;
}

/** A number of gacha tickets, their picture hanging over the edge. */
export function TicketCountPill({ ticket, size = 'medium', src = '', sx }: TicketCountPillProps) {
  // The picture is 36 wide and starts 12 px outside, so 24 px of it cover the pill.
  return (
    <Box
      component="span"
      sx={joinSx(
        {
          position: 'relative',
          display: 'inline-flex',
          alignItems: 'center',
          justifyContent: 'flex-end',
          height: 20,
          minWidth: 56,
          px: 2,
          borderRadius: 5,
          bgcolor: size === 'medium' ? 'grey.100' : 'transparent',
        },
        sx,
      )}
    >
      <Box component="span" sx={{ position: 'absolute', left: -12, width: 36, height: 32 }}>
        <GachaTicketThumbnail src={src} />
      </Box>
      <EmphasizedNumber variant={size === 'medium' ? 'subtitle1' : 'h1'}>{ticket}</EmphasizedNumber>
    </Box>
  );
}

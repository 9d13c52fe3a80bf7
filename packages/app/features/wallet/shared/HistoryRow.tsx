/*
 * Draws one row of a history list: an optional icon, the texts, and the amount at the end. Nothing
 * is formatted here: the date and the amount appear as the caller passes them.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { EmphasizedNumber } from 'morvel-ui';
import type { ReactNode } from 'react';

interface HistoryRowProps {
  /**
   * Leaving it out drops the icon's column, while null keeps the column empty at its width of 24.
   */
  icon?: ReactNode;
  title?: string | null;
  description?: string | null;
  date?: string | null;
  amount?: string | number | null;
  /**
   * Changes only the colour; a plus or minus sign has to be part of `amount`.
   */
  isGain: boolean;
}

/** An entry in the history of points or tickets: what was gained or spent, and when. */
export function HistoryRow({ icon, title, description, date, amount, isGain }: HistoryRowProps) {
  // With minWidth 0 the texts can shrink, so a long description is cut off instead of pushing the
  // amount out of the row. The border belongs to the inner stack and so starts after the icon.
  return (
    <Stack direction="row" sx={{ alignItems: 'center', gap: 4, pl: 5 }}>
      {icon !== undefined && <Box sx={{ display: 'flex', flexShrink: 0, width: 24, justifyContent: 'center' }}>{icon}</Box>}
      <Stack
        direction="row"
        sx={{
          flex: 1,
          minWidth: 0,
          alignItems: 'center',
          gap: 3,
          minHeight: 72,
          py: 3,
          pr: 5,
          borderBottom: 1,
          borderColor: 'divider',
        }}
      >
        <Box sx={{ flex: 1, minWidth: 0 }}>
          {title && <Typography variant="body1">{title}</Typography>}
          {description && (
            <Typography variant="body2" noWrap sx={{ color: 'text.secondary' }}>
              {description}
            </Typography>
          )}
          <Typography variant="caption" component="p" sx={{ color: 'text.secondary' }}>
            {date}
          </Typography>
        </Box>
        <EmphasizedNumber variant="h5" color={isGain ? 'primary.main' : 'text.secondary'}>
          {amount}
        </EmphasizedNumber>
      </Stack>
    </Stack>
  );
}

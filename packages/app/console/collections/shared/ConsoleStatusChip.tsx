/*
 * Draws a short white label on the given background colour.
 */
import Box from '@mui/material/Box';

/** One word on a coloured ground. */
export const ConsoleStatusChip = ({ bgcolor, children }: { bgcolor: string; children: string }) => (
  <Box component="span" sx={{ ...chip, bgcolor }}>
    {children}
  </Box>
);

/**
 * Fixed height and no shrinking keep the chip's shape in a tight row; short words still get 48
 * pixels.
 */
const chip = {
  typography: 'overline',
  display: 'inline-flex',
  alignItems: 'center',
  justifyContent: 'center',
  flexShrink: 0,
  boxSizing: 'border-box',
  minWidth: 48,
  height: 20,
  px: 2,
  borderRadius: 5,
  color: 'white',
} as const;

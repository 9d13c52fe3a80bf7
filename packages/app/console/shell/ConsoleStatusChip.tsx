import Box from '@mui/material/Box';

interface ConsoleStatusChipProps {
  bgcolor: string;
  color?: string;
  /** For a line of text. */
  small?: boolean;
  children: string;
}

/** A word or two on a coloured ground. */
export const ConsoleStatusChip = ({ bgcolor, color = 'white', small = false, children }: ConsoleStatusChipProps) => (
  <Box component="span" sx={{ ...chip, ...(small && smallChip), bgcolor, color }}>
    {children}
  </Box>
);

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
} as const;

const smallChip = { height: 16, borderRadius: 4 };

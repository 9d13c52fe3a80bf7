import Box from '@mui/material/Box';
import type { Theme } from '@mui/material/styles';

interface ConsoleStatusChipProps {
  /** Grey by default, for something that is switched off. */
  bgcolor?: string;
  color?: string;
  /** As small as a line of text. */
  small?: boolean;
  children: string;
}

/** A word or two on a coloured background. */
export const ConsoleStatusChip = ({ bgcolor, color = 'white', small = false, children }: ConsoleStatusChipProps) => (
  <Box component="span" sx={{ ...chip, ...(small && smallChip), bgcolor: bgcolor ?? off, color }}>
    {children}
  </Box>
);

/** A grey on which white can be read, in light and dark themes. */
const off = ({ palette }: Theme) => palette.grey[palette.mode === 'dark' ? 300 : 600];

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

import Box from '@mui/material/Box';

interface PeriodChipProps {
  state: keyof typeof stateStyles;
  children: string;
}

/** Says whether something with a beginning and an end is still to come, running or over. */
export const PeriodChip = ({ state, children }: PeriodChipProps) => (
  <Box component="span" sx={{ ...chip, ...stateStyles[state] }}>
    {children}
  </Box>
);

const stateStyles = {
  // In dark themes the usual text colours are too pale for this background.
  upcoming: { bgcolor: 'secondary.light', color: 'secondary.dark' },
  running: { bgcolor: 'primary.dark', color: 'white' },
  over: { bgcolor: 'grey.100', color: 'text.disabled' },
  // For a neutral chip beside the others, such as a mission's type.
  none: { bgcolor: 'grey.100', color: 'text.secondary' },
};

const chip = {
  typography: 'subtitle2',
  px: 2,
  height: 16,
  lineHeight: '16px',
  borderRadius: '2px',
  whiteSpace: 'nowrap',
} as const;

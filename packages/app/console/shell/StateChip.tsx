import Box from '@mui/material/Box';

interface StateChipProps {
  state: keyof typeof looks;
  children: string;
}

/** Says whether something with a beginning and an end is still to come, running or over. */
export const StateChip = ({ state, children }: StateChipProps) => (
  <Box component="span" sx={{ ...chip, ...looks[state] }}>
    {children}
  </Box>
);

const looks = {
  // In dark themes the usual text colours are too pale for this background.
  toCome: { bgcolor: 'secondary.light', color: 'secondary.dark' },
  running: { bgcolor: 'primary.dark', color: 'white' },
  over: { bgcolor: 'grey.100', color: 'text.disabled' },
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

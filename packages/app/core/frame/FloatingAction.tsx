import Box from '@mui/material/Box';
import Fab, { type FabProps } from '@mui/material/Fab';
import { safeAreaStyles } from '../theme/safeAreaStyles';

/** A tab screen's main action: a round button in front of the page, at its column's right edge and clear of the bar below. */
export const FloatingAction = (props: FabProps) => (
  <Box sx={row}>
    <Fab color="primary" size="medium" {...props} sx={{ pointerEvents: 'auto', color: 'white' }} />
  </Box>
);

const row = {
  position: 'fixed',
  zIndex: 'fab',
  bottom: `calc(76px + ${safeAreaStyles.safeAreaBottom})`,
  left: 0,
  right: 0,
  display: 'flex',
  justifyContent: 'flex-end',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 600,
  mx: 'auto',
  px: 5,
  // Beside the button the page takes the taps.
  pointerEvents: 'none',
} as const;

import Box from '@mui/material/Box';
import Fab, { type FabProps } from '@mui/material/Fab';
import { safeAreaStyles } from '../theme/safeAreaStyles';

/** A tab screen's main action: a floating button at the right edge of the page's column, above the tab bar. */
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

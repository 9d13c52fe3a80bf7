/*
 * Draws a thin bar that fades in once, with a strip inside that slides across it until the
 * component is unmounted.
 */
import Box from '@mui/material/Box';
import { keyframes } from '@mui/material/styles';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';

const appear = keyframes({ to: { opacity: 1 } });
/**
 * Percentages refer to the strip's own width, 40% of the bar, so 250% is 2.5 × 40 = 100% of the
 * bar: just out of sight on the right.
 */
const run = keyframes({ from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(250%)' } });

/** A progress bar while the next screen loads, if that takes longer than a moment. */
export function NavigationProgress() {
  return (
    <Box
      aria-hidden
      sx={{
        position: 'fixed',
        top: safeAreaStyles.safeAreaTop,
        left: 0,
        right: 0,
        height: 3,
        zIndex: 'tooltip',
        overflow: 'hidden',
        opacity: 0,
        animation: `${appear} 100ms linear 150ms forwards`,
      }}
    >
      <Box sx={{ width: '40%', height: '100%', bgcolor: 'primary.main', animation: `${run} 1.2s ease-in-out infinite` }} />
    </Box>
  );
}

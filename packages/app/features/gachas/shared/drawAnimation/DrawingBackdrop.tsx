import Box from '@mui/material/Box';
import Portal from '@mui/material/Portal';
import { LoadingBackdrop } from '~/core/widgets/LoadingBackdrop';

/** Covers the page while a draw is under way, the dialog that asked for it included. */
export function DrawingBackdrop({ open }: { open: boolean }) {
  return (
    <Portal>
      <Box sx={{ position: 'relative', zIndex: 'snackbar' }}>
        <LoadingBackdrop open={open} />
      </Box>
    </Portal>
  );
}

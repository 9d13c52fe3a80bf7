import Backdrop from '@mui/material/Backdrop';
import { LoadingImage } from './LoadingImage';

/** Covers the page while something runs that must not be disturbed. */
export function LoadingBackdrop({ open }: { open: boolean }) {
  return (
    <Backdrop open={open} sx={{ zIndex: 'modal' }}>
      <LoadingImage />
    </Backdrop>
  );
}

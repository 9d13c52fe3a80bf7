import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { styleMixins } from '../theme/styleMixins';

/** A visually hidden heading for pages that show no title: screen readers announce a new page by it. */
export const ScreenReaderHeading = ({ children }: { children: ReactNode }) => (
  <Typography component="h1" sx={styleMixins.visuallyHidden()}>
    {children}
  </Typography>
);

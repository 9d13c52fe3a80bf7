import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { styleMixins } from '../theme/styleMixins';

/** For pages that show no title: screen readers need one, to say where somebody has arrived. */
export const ScreenReaderHeading = ({ children }: { children: ReactNode }) => (
  <Typography component="h1" sx={styleMixins.visuallyHidden()}>
    {children}
  </Typography>
);

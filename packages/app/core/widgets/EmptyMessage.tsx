import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { fewLines } from 'morvel-ui';
import type { ReactNode } from 'react';

/**
 * Says that there is nothing. Without children while there is something, or while it loads: screen readers tell what comes into
 * a region, but hardly what a new one brings along.
 */
export const EmptyMessage = ({ children }: { children: ReactNode }) => (
  <Box role="status" sx={{ '&:empty': { position: 'absolute' } }}>
    {typeof children === 'string' ? (
      <Typography sx={{ my: 6, textAlign: 'center', color: 'text.secondary', ...fewLines }}>{children}</Typography>
    ) : (
      children
    )}
  </Box>
);

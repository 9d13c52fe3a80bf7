import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import type { ReactNode } from 'react';

/**
 * Says that a list is empty, in a live region. Render it without children while there are rows, or while they load: screen
 * readers announce changes in a region that they know, but rarely a new region.
 */
export const EmptyMessage = ({ children }: { children: ReactNode }) => (
  <Box role="status" sx={{ '&:empty': { position: 'absolute' } }}>
    {typeof children === 'string' ? (
      <Typography sx={{ my: 6, textAlign: 'center', color: 'text.secondary', ...balancedText }}>{children}</Typography>
    ) : (
      children
    )}
  </Box>
);

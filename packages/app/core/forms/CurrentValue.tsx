import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';

interface CurrentValueProps {
  title: string;
  children: ReactNode;
}

/** What is registered now, above the fields that change it. */
export function CurrentValue({ title, children }: CurrentValueProps) {
  return (
    <Box sx={{ py: 6 }}>
      <Typography variant="subtitle1" component="p" sx={{ color: 'text.secondary' }}>
        {title}
      </Typography>
      {/* Keeps its line while the value is on its way. */}
      <Typography variant="body1" sx={{ minHeight: '1.5em', overflowWrap: 'anywhere' }}>
        {children}
      </Typography>
    </Box>
  );
}

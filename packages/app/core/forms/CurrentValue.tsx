import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';

interface CurrentValueProps {
  title: string;
  children: ReactNode;
}

/** Shows the stored value, such as the e-mail address, above the fields that change it. */
export function CurrentValue({ title, children }: CurrentValueProps) {
  return (
    <Box sx={{ py: 6 }}>
      <Typography variant="subtitle1" component="p" sx={{ color: 'text.secondary' }}>
        {title}
      </Typography>
      {/* Keeps its height while the value loads. */}
      <Typography variant="body1" sx={{ minHeight: '1.5em', overflowWrap: 'anywhere' }}>
        {children}
      </Typography>
    </Box>
  );
}

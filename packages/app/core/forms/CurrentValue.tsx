import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';

interface CurrentValueProps {
  title: string;
  children: ReactNode;
}

/** Shows a stored value, such as the e-mail address, below its caption. */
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

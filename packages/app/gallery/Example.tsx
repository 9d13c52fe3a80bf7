import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';

interface ExampleProps {
  /** Component and state, as a developer would look for them: "Button, busy". */
  title: string;
  /** One under the other instead of side by side. */
  stacked?: boolean;
  children: ReactNode;
}

export function Example({ title, stacked = false, children }: ExampleProps) {
  return (
    <Box component="section" aria-label={title} sx={{ py: 4, borderTop: 1, borderColor: 'grey.100' }}>
      <Typography variant="caption" component="h3" sx={{ mb: 3, color: 'text.secondary' }}>
        {title}
      </Typography>
      <Box sx={stacked ? {} : { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 4 }}>{children}</Box>
    </Box>
  );
}

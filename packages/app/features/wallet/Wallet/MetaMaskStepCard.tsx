/*
 * Draws one step of a guide as a card: a chip such as "STEP 1", the title, then the caller's
 * content. The title is an h2 for the page's outline, though it looks like an h6.
 */
import Card from '@mui/material/Card';
import Chip from '@mui/material/Chip';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';

interface MetaMaskStepCardProps {
  stepNumber: number;
  title: string;
  content: ReactNode;
}

export const MetaMaskStepCard = ({ stepNumber, title, content }: MetaMaskStepCardProps) => (
  <Card sx={{ p: 5, borderRadius: 2 }}>
    <Stack spacing={4} sx={{ alignItems: 'flex-start' }}>
      <Chip size="small" color="primary" label={`STEP ${stepNumber}`} />
      <Typography variant="h6" component="h2">
        {title}
      </Typography>
      {content}
    </Stack>
  </Card>
);

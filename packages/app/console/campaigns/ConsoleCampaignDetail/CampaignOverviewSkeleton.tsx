/*
 * Draws grey bars in the layout of the campaign's overview, hidden from screen readers.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * Lines of text per block; the numbers are also the React keys, so they must differ.
 */
const linesOfBlocks = [5, 1, 3];

export const CampaignOverviewSkeleton = () => (
  <Stack spacing={5} aria-hidden sx={{ py: 6 }}>
    <SkeletonText variant="large" width="75%" />
    {linesOfBlocks.map((lines) => (
      <div key={lines}>
        <SkeletonText variant="medium" width="40%" />
        <SkeletonText variant="small" numberOfLine={lines} />
      </div>
    ))}
    <Skeleton variant="rectangular" width={220} height={165} sx={{ alignSelf: 'center' }} />
  </Stack>
);

/*
 * Stands in for the header image and heading while a collection loads.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * Hidden from screen readers. The image has the proportions of the real header, 375 by 212, so the
 * content below stays in place.
 */
export const ConsoleCollectionDetailSkeleton = () => (
  <div aria-hidden>
    <Skeleton variant="rectangular" sx={{ width: '100%', height: 'auto', aspectRatio: '375 / 212' }} />
    <Stack sx={{ px: 5, py: 4 }}>
      <SkeletonText variant="small" width="25%" />
      <SkeletonText variant="large" width="75%" />
      <SkeletonText variant="medium" width="90%" />
      <SkeletonText variant="medium" width="75%" />
    </Stack>
  </div>
);

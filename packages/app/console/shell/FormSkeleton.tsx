import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

const fieldHeights = [46, 46, 134];

/** The placeholder of a form whose record is being loaded. */
export const FormSkeleton = () => (
  <Stack aria-hidden spacing={8} sx={{ py: 6 }}>
    {fieldHeights.map((height, index) => (
      <div key={index}>
        <SkeletonText variant="large" width="35%" />
        <Skeleton variant="rounded" height={height} sx={{ mt: 3 }} />
      </div>
    ))}
  </Stack>
);

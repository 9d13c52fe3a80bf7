/*
 * Placeholder for a form: a heading and some labelled fields, hidden from screen readers.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * In pixels; each entry draws one label with a field of that height.
 */
const fieldHeights = [48, 144, 48];

export const MissionFormSkeleton = () => (
  <Stack spacing={6} aria-hidden sx={{ py: 6 }}>
    <SkeletonText variant="large" width="75%" />
    {fieldHeights.map((height, place) => (
      <Stack key={place} spacing={3}>
        <SkeletonText variant="medium" width="40%" />
        <Skeleton variant="rounded" height={height} />
      </Stack>
    ))}
  </Stack>
);

/*
 * Holds the place of collection cards while they load: count rows, each with a picture area of 120
 * by 90 and two lines of text, all hidden from screen readers.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

export const ConsoleCollectionCardSkeleton = ({ count }: { count: number }) => (
  <Stack spacing={6} aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Stack key={index} direction="row" spacing={4} sx={{ alignItems: 'center' }}>
        <Skeleton variant="rectangular" width={120} height={90} sx={{ flexShrink: 0 }} />
        <Stack sx={{ flex: 1 }}>
          <SkeletonText variant="medium" width="75%" />
          <SkeletonText variant="small" width="50%" />
        </Stack>
      </Stack>
    ))}
  </Stack>
);

/*
 * Draws a grey placeholder with the outline of a thread card while there is nothing to show yet:
 * an 85 by 68 picture that keeps its size, and beside it two full lines above a row of 40% and
 * 20%.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';

export const ThreadCardSkeleton = ({ width = '100%' }: { width?: number | string }) => (
  <Stack direction="row" spacing={3} sx={{ width }}>
    <Skeleton variant="rectangular" width={85} height={68} sx={{ flexShrink: 0, borderRadius: 1 }} />
    <Stack sx={{ flex: 1, justifyContent: 'space-between' }}>
      <Skeleton variant="rectangular" height={15} />
      <Skeleton variant="rectangular" height={15} />
      <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
        <Skeleton variant="rectangular" height={15} width="40%" />
        <Skeleton variant="rectangular" height={15} width="20%" />
      </Stack>
    </Stack>
  </Stack>
);

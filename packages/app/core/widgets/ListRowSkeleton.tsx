/*
 * Takes no props and keeps no state: the image block stays at 100 by 64 pixels, and the text lines
 * share the remaining width, the first half as long as the second.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/** Placeholder of a row with an image and two texts. */
export function ListRowSkeleton() {
  return (
    <Stack direction="row" spacing={4} sx={{ p: 0, mb: 5 }}>
      <Skeleton variant="rectangular" width={100} height={64} sx={{ flexShrink: 0 }} />
      <Box sx={{ flex: 1 }}>
        <SkeletonText variant="large" width="50%" />
        <SkeletonText variant="medium" width="100%" />
      </Box>
    </Stack>
  );
}

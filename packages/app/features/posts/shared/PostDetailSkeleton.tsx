/*
 * Draws a placeholder in the shape of a post's own screen: media, author row and three lines of
 * text.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * The height of 266 equals `videoHeight` in PostDetailBody; keep them equal.
 */
export const PostDetailSkeleton = () => (
  <Stack spacing={4}>
    <Skeleton variant="rectangular" width="100%" height={266} />
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center', px: 5 }}>
      <Skeleton variant="circular" width={28} height={28} />
      <SkeletonText variant="small" width="25%" />
    </Stack>
    <Stack sx={{ px: 5 }}>
      <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
    </Stack>
  </Stack>
);

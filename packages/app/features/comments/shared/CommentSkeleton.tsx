/*
 * Draws a grey placeholder in the shape of a comment row while comments load.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

/**
 * The 28 px circle and the gap beside it are those of `CommentItem`, so the text column starts at
 * the same place once the real row replaces this one.
 */
export function CommentSkeleton({ divider = false }: { divider?: boolean }) {
  return (
    <Stack spacing={4}>
      <Stack direction="row" spacing={3}>
        <Skeleton variant="circular" width={28} height={28} sx={{ flexShrink: 0 }} />
        <Stack sx={{ flex: 1 }}>
          <SkeletonText variant="small" width="25%" />
          <SkeletonText variant="medium" numberOfLine={3} lastWidth="75%" />
          <SkeletonText variant="small" width="25%" />
        </Stack>
      </Stack>
      {divider && <Skeleton variant="rectangular" width="100%" height={1} />}
    </Stack>
  );
}

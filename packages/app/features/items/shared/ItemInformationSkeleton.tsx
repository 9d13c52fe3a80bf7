/*
 * Mirrors the layout of ItemInformationHeader in grey shapes while the item loads.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { SkeletonText } from 'morvel-ui';

export function ItemInformationSkeleton() {
  // The image's flexShrink of 0 keeps it 60 wide beside the growing text column, and the circle
  // has the same 20 by 20 size as the holder's avatar.
  return (
    <Stack spacing={4}>
      <Stack direction="row" spacing={4}>
        <Skeleton variant="rectangular" width={60} height={90} sx={{ flexShrink: 0 }} />
        <Stack spacing={2} sx={{ flex: 1, justifyContent: 'center' }}>
          <SkeletonText variant="medium" />
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
            <Skeleton variant="circular" width={20} height={20} />
            <SkeletonText variant="small" width="50%" />
          </Stack>
        </Stack>
      </Stack>
      <Stack>
        <SkeletonText variant="medium" width="50%" />
        <SkeletonText variant="small" numberOfLine={3} />
      </Stack>
    </Stack>
  );
}

/*
 * Draws the placeholder for an owned item that hasn't arrived yet: a large image area with a small
 * circle under it, centred in the free height, and a row of four squares at the bottom.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { ItemImageAreaSkeleton } from 'morvel-ui';

export function OwnedItemDetailSkeleton() {
  return (
    <Stack sx={{ minHeight: '100%' }}>
      <Stack spacing={4} sx={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', py: 4 }}>
        <ItemImageAreaSkeleton size="xx-large" />
        <Skeleton variant="circular" width={30} height={30} />
      </Stack>
      <Stack direction="row" spacing={4} sx={{ px: 4, py: 3 }}>
        {[1, 2, 3, 4].map((index) => (
          <Skeleton key={index} variant="rectangular" width={40} height={40} />
        ))}
      </Stack>
    </Stack>
  );
}

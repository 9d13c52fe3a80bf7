import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { ItemImageAreaSkeleton } from 'morvel-ui';

export function OwnedItemDetailSkeleton() {
  return (
    <Stack spacing={4} sx={{ alignItems: 'center', pt: 5 }}>
      <ItemImageAreaSkeleton size="xx-large" />
      <Skeleton variant="circular" width={30} height={30} />
      <Stack direction="row" spacing={4} sx={{ alignSelf: 'stretch', px: 5 }}>
        {[1, 2, 3, 4].map((place) => (
          <Skeleton key={place} variant="rectangular" width={40} height={40} />
        ))}
      </Stack>
    </Stack>
  );
}

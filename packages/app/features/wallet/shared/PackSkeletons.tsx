import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';

/** Placeholders for packs of points or tickets while they load. */
export const PackSkeletons = ({ count }: { count: number }) => (
  <Stack spacing={3}>
    {Array.from({ length: count }, (_, index) => (
      <Skeleton key={index} variant="rectangular" height={56} sx={{ borderRadius: 2 }} />
    ))}
  </Stack>
);

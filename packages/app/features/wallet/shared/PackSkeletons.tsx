import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';

/** Keeps the place of packs, of points or tickets, until they have come. */
export const PackSkeletons = ({ count }: { count: number }) => (
  <Stack spacing={3}>
    {Array.from({ length: count }, (_, index) => (
      <Skeleton key={index} variant="rectangular" height={56} sx={{ borderRadius: 2 }} />
    ))}
  </Stack>
);

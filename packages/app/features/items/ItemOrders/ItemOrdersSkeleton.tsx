/*
 * Draws five placeholder cards, 136 pixels high; they are 335 pixels wide unless `fullWidth` makes
 * them fill the parent.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';

export function ItemOrdersSkeleton({ fullWidth }: { fullWidth?: boolean }) {
  return (
    <Stack spacing={5}>
      {Array.from({ length: 5 }, (_, index) => (
        <Skeleton key={index} variant="rectangular" height={136} width={fullWidth ? '100%' : 335} sx={{ borderRadius: 1 }} />
      ))}
    </Stack>
  );
}

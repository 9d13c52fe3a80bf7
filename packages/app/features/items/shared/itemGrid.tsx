import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';

/** Props of a `Box` with three tiles per row, four on wide screens; also for the `componentProps` of a list. */
export const itemGrid = {
  sx: { display: 'grid', gap: 4, gridTemplateColumns: { xs: 'repeat(3, minmax(0, 1fr))', md: 'repeat(4, minmax(0, 1fr))' } },
};

export function ItemGridSkeleton({ count }: { count: number }) {
  return (
    <Box {...itemGrid}>
      {Array.from({ length: count }, (_, index) => (
        <Skeleton key={index} variant="rectangular" width="100%" height={166} sx={{ borderRadius: 1 }} />
      ))}
    </Box>
  );
}

import Skeleton from '@mui/material/Skeleton';

/** Keeps the place of a row of a ranking. */
export const RankingRowSkeleton = () => <Skeleton variant="rectangular" height={60} sx={{ borderRadius: 1 }} />;

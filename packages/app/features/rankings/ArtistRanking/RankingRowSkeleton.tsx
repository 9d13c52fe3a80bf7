/*
 * Draws a placeholder as tall as a RankingUserRow, 60 pixels.
 */
import Skeleton from '@mui/material/Skeleton';

export const RankingRowSkeleton = () => <Skeleton variant="rectangular" height={60} sx={{ borderRadius: 1 }} />;

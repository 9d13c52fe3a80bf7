/*
 * Holds the place of a collection card, by default at its size of 315 by 190.
 */
import Skeleton from '@mui/material/Skeleton';

export function CollectionCardSkeleton({ fullWidth, height = 190 }: { fullWidth?: boolean; height?: number }) {
  return <Skeleton variant="rectangular" width={fullWidth ? '100%' : 315} height={height} sx={{ borderRadius: 1 }} />;
}

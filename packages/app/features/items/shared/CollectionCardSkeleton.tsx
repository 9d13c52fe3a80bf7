/*
 * Draws a rectangular placeholder 190 pixels high, 315 wide unless `fullWidth` is set.
 */
import Skeleton from '@mui/material/Skeleton';

export function CollectionCardSkeleton({ fullWidth }: { fullWidth?: boolean }) {
  return <Skeleton variant="rectangular" width={fullWidth ? '100%' : 315} height={190} sx={{ borderRadius: 1 }} />;
}

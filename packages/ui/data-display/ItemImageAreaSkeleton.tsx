/*
 * Reserves the same width and height that `itemImageSizes` gives the real image, 104 by 166 px by
 * default.
 */
import Skeleton from '@mui/material/Skeleton';
import { type ItemImageSize, itemImageSizes } from './itemImageSizes';

/** Placeholder for an item's image. */
export function ItemImageAreaSkeleton({ size = 'medium' }: { size?: ItemImageSize }) {
  const { width, height } = itemImageSizes[size];
  return <Skeleton variant="rectangular" width={width} height={height} sx={{ flexShrink: 0 }} />;
}

import Skeleton, { type SkeletonProps } from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { joinSx } from '../joinSx';

export interface SkeletonTextProps extends Pick<SkeletonProps, 'variant' | 'sx'> {
  width?: string | number;
  numberOfLine?: number;
  /** Width of the last of several lines. */
  lastWidth?: string | number;
}

/** Keeps the place of a text until it is there, line by line. */
export function SkeletonText({ width = '100%', variant, sx, numberOfLine, lastWidth = '100%' }: SkeletonTextProps) {
  const lineSx = joinSx({ borderRadius: '2px', bgcolor: 'grey.100' }, sx);
  if (!numberOfLine) return <Skeleton variant={variant} width={width} sx={lineSx} />;

  return (
    // In a column the margins of neighbours don't melt into one.
    <Stack sx={{ width: '100%' }}>
      {Array.from({ length: numberOfLine }, (_, line) => (
        <Skeleton key={line} variant={variant} width={line === numberOfLine - 1 ? lastWidth : width} sx={lineSx} />
      ))}
    </Stack>
  );
}

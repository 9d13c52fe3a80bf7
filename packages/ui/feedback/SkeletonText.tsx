import Skeleton, { type SkeletonProps } from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { type SkeletonVariant, skeletonVariants } from '../themes/skeletonVariants';

interface SkeletonTextProps extends Pick<SkeletonProps, 'sx'> {
  width?: string | number;
  variant?: SkeletonVariant;
  numberOfLine?: number;
  /** Width of the last of several lines. */
  lastWidth?: string | number;
}

/** Placeholder for a text that is loading, line by line. */
export function SkeletonText({ width = '100%', variant, sx = [], numberOfLine, lastWidth = '100%' }: SkeletonTextProps) {
  const lineSx = [{ bgcolor: 'grey.100' }, variant ? lineBox(variant) : { borderRadius: '2px' }, sx].flat();
  if (!numberOfLine) return <Skeleton variant={variant} width={width} sx={lineSx} />;

  return (
    <Stack sx={{ width: '100%' }}>
      {Array.from({ length: numberOfLine }, (_, line) => (
        <Skeleton key={line} variant={variant} width={line === numberOfLine - 1 ? lastWidth : width} sx={lineSx} />
      ))}
    </Stack>
  );
}

/** Transparent borders instead of margins, which would collapse: the page would jump when the text arrives. */
function lineBox(variant: SkeletonVariant) {
  const [, top, bottom] = skeletonVariants[variant];
  return {
    my: 0,
    boxSizing: 'content-box',
    borderStyle: 'solid',
    borderColor: 'transparent',
    borderWidth: `${top}px 0 ${bottom}px`,
    backgroundClip: 'padding-box',
    // Measured from the outer edge: the visible corners have a radius of 2 px.
    borderRadius: `2px / ${top + 2}px ${top + 2}px ${bottom + 2}px ${bottom + 2}px`,
  };
}

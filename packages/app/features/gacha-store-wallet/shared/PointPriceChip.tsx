/*
 * Shows points in an AmountPill with the point icon. The medium size fixes a height of 20, while
 * the large one sets just a wider minimum and more room before the number.
 */
import type { SxProps, Theme } from '@mui/material/styles';
import { Icons, joinSx } from 'morvel-ui';
import { AmountPill } from './AmountPill';

interface PointPriceChipProps {
  point: number | string;
  size?: 'medium' | 'large';
  sx?: SxProps<Theme>;
}

/** An amount of points. */
export function PointPriceChip({ point, size = 'medium', sx }: PointPriceChipProps) {
  const isLarge = size === 'large';
  return (
    <AmountPill
      size={size}
      picture={<Icons.Point fontSize={size} />}
      numberSx={{ pl: isLarge ? 6 : 4 }}
      sx={joinSx(isLarge ? { minWidth: 100 } : { height: 20, minWidth: 64 }, sx)}
    >
      {point}
    </AmountPill>
  );
}

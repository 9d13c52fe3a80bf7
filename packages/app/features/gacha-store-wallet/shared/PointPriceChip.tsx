import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { EmphasizedNumber, Icons, joinSx } from 'morvel-ui';

interface PointPriceChipProps {
  point: number | string;
  size?: 'medium' | 'large';
  sx?: SxProps<Theme>;
}

const looks = {
  medium: { height: 20, minWidth: 64, bgcolor: 'grey.100' },
  large: { minWidth: 100, bgcolor: 'transparent' },
} as const;

/** An amount of points, its icon hanging over the edge. */
export function PointPriceChip({ point, size = 'medium', sx }: PointPriceChipProps) {
  const isLarge = size === 'large';
  return (
    <Box
      component="span"
      sx={joinSx(
        {
          position: 'relative',
          display: 'inline-flex',
          alignItems: 'center',
          justifyContent: 'flex-end',
          px: 2,
          borderRadius: 5,
        },
        looks[size],
        sx,
      )}
    >
      <Icons.Point fontSize={isLarge ? 'large' : 'medium'} sx={{ position: 'absolute', left: -12 }} />
      <EmphasizedNumber variant={isLarge ? 'h1' : 'subtitle1'} sx={{ pl: isLarge ? 6 : 4 }}>
        {point}
      </EmphasizedNumber>
    </Box>
  );
}

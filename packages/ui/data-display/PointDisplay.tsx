/*
 * Shows the point icon and an amount side by side, with sizes taken from a preset. The amount is
 * rendered as it comes, so a caller who wants "1,200" passes that string.
 */
import Stack, { type StackProps } from '@mui/material/Stack';
import type { SvgIconProps } from '@mui/material/SvgIcon';
import type { TypographyProps } from '@mui/material/Typography';
import { useContext } from 'react';
import { Point } from '../icons/Point';
import { IconButtonNames } from '../inputs/icon-buttons/IconButtonNames';
import { EmphasizedNumber } from './EmphasizedNumber';

interface Preset {
  fontSize?: SvgIconProps['fontSize'];
  variant?: TypographyProps['variant'];
  spacing?: StackProps['spacing'];
}

interface PointDisplayProps extends Omit<StackProps, 'children'> {
  point: number | string;
  size?: 'small' | 'medium' | 'large';
  /** Replaces the whole preset. */
  custom?: Preset;
}

/**
 * Typed by `string`, so that a lookup may miss; an unknown size then falls back to `medium`.
 */
const presets: Record<string, Preset> = {
  small: { fontSize: 'xSmall', variant: 'subtitle1', spacing: 1 },
  medium: { fontSize: 'small', variant: 'h4', spacing: 2 },
  large: { fontSize: 'large', variant: 'h1', spacing: 2 },
};

/** An amount of prepaid points. */
export function PointDisplay({ point, size = 'medium', custom, sx = [], ...rest }: PointDisplayProps) {
  const name = useContext(IconButtonNames);
  // Nothing is merged: a `custom` with only `fontSize` leaves `variant` and `spacing` undefined,
  // even if `size` is given.
  const { fontSize, variant, spacing } = custom ?? presets[size] ?? presets.medium;
  return (
    <Stack direction="row" spacing={spacing} {...rest} sx={[{ alignItems: 'center' }, sx].flat()}>
      <Point fontSize={fontSize} titleAccess={name('Point')} />
      <EmphasizedNumber variant={variant} sx={{ ml: 2 }}>
        {point}
      </EmphasizedNumber>
    </Stack>
  );
}

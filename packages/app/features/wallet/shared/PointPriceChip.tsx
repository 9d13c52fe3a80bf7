/*
 * Fits AmountPill out for points, with their icon and a translated unit for screen readers.
 */
import type { SxProps, Theme } from '@mui/material/styles';
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { AmountPill } from './AmountPill';

interface PointPriceChipProps {
  point: number | string;
  size?: 'medium' | 'large';
  sx?: SxProps<Theme>;
}

/** An amount of points. */
export function PointPriceChip({ point, size = 'medium', sx = [] }: PointPriceChipProps) {
  const { t } = useTranslator('iconButton');
  const isLarge = size === 'large';
  // The caller's sx comes last and so wins over the sizes here; flat() accepts it as one object or
  // as an array.
  return (
    <AmountPill
      size={size}
      unit={t('Point')}
      picture={<Icons.Point fontSize={size} />}
      numberSx={{ pl: isLarge ? 6 : 4 }}
      sx={[isLarge ? { minWidth: 100 } : { height: 20, minWidth: 64 }, sx].flat()}
    >
      {point}
    </AmountPill>
  );
}

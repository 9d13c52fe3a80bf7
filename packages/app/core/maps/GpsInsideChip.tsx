import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';

interface GpsInsideChipProps {
  /** Undefined until the position is known: the chip then keeps its place, but says nothing. */
  isInside: boolean | undefined;
  /** The position is too rough to tell. */
  isTooRough: boolean;
  sx?: SxProps<Theme>;
}

/** Shows whether the fan is in the area of the gacha or mission. */
export function GpsInsideChip({ isInside, isTooRough, sx = [] }: GpsInsideChipProps) {
  const { t } = useTranslator('gachaDetail');
  const isKnown = isInside !== undefined;
  return (
    <Typography
      role="status"
      variant="subtitle2"
      component="p"
      sx={[chip, { bgcolor: isInside ? 'primary.main' : 'error.main', visibility: isKnown ? 'visible' : 'hidden' }, sx].flat()}
    >
      {t(isTooRough ? 'areaUnknown' : isInside ? 'areaExist' : 'areaNotExist')}
    </Typography>
  );
}

const chip = { px: 4, height: 24, lineHeight: '24px', borderRadius: 3, color: 'white', whiteSpace: 'nowrap' } as const;

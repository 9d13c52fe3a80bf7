/*
 * Renders a trade's status as a coloured pill. `chipOf` supplies both the text and a colour key,
 * which `backgrounds` turns into a theme colour, so a new chip colour needs an entry there too.
 */
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import type { Trade } from './tradeSides';
import { chipOf } from './tradeStatus';

export function TradeStatusChip({ status, sx = [] }: Pick<Trade, 'status'> & { sx?: SxProps<Theme> }) {
  const { t } = useTranslator('myTrade');
  const chip = chipOf(status);
  // A completed or failed trade, a missing status and an unknown one have no chip; nothing is
  // rendered then, not even an empty pill.
  if (!chip) return null;
  // The caller's `sx` may itself be an array, and MUI takes no nested ones, hence `flat`. Coming
  // last, it wins over the pill's own styles.
  return (
    <Typography variant="subtitle2" component="span" sx={[pill, { bgcolor: backgrounds[chip.color] }, sx].flat()}>
      {t(chip.text)}
    </Typography>
  );
}

const pill = { px: 3, lineHeight: '20px', borderRadius: '10px', color: 'white' } as const;

const backgrounds = {
  primary: 'primary.main',
  secondary: 'secondary.main',
  // The lightest grey on which white text is readable.
  grey: ({ palette }: Theme) => palette.grey[palette.mode === 'dark' ? 200 : 600],
};

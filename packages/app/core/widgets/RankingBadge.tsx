import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { EmphasizedNumber } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

const widths: Record<string, number> = { xSmall: 48, small: 52, medium: 56 };

const medal = (border: string, upper: string, lower: string, split: number) => ({
  borderColor: border,
  background: `linear-gradient(${upper} ${split}%, ${lower} ${split}%)`,
});

/** Gold, silver and bronze. */
const medals = [
  medal('#f3af3d', '#f3cb70', '#f5bc49', 50),
  medal('#b4bbbd', '#eaebe9', '#d0d0cf', 58),
  medal('#d28f60', '#f9dcc3', '#edc2a0', 58),
];

interface RankingBadgeProps {
  size?: 'xSmall' | 'small' | 'medium' | (string & {});
  /** 0 or nothing: not ranked. */
  rank?: number | null;
  sx?: SxProps<Theme>;
}

/** A fan's rank on a diamond, which is a medal for the first three. */
export function RankingBadge({ size = 'medium', rank, sx = [] }: RankingBadgeProps) {
  const { t } = useTranslator('myRanking');
  const width = widths[size] ?? 68;
  const colors = rank ? medals[rank - 1] : undefined;
  // A square whose diagonal is as long as the badge is wide.
  const side = (diagonal: number) => diagonal / (0.707 * 2);

  return (
    <Box sx={[{ display: 'grid', placeItems: 'center', width, height: width, '& > *': { gridArea: '1 / 1' } }, sx].flat()}>
      {colors && <Box sx={{ ...diamond(side(width)), background: colors.background }} />}
      <Box
        sx={{
          ...diamond(side(colors ? width - 6 : width)),
          border: '3px solid',
          ...(colors ?? { borderColor: 'grey.200', bgcolor: 'grey.50' }),
        }}
      />
      {rank ? (
        <Typography
          variant="h6"
          component="span"
          sx={{
            zIndex: 1,
            fontSize: rankSize(rank, width),
            ...(colors && { color: 'white', WebkitTextStroke: '2px black', paintOrder: 'stroke fill' }),
          }}
        >
          {rank}
        </Typography>
      ) : (
        // Another language may have a long word here. It fits between the edges in the narrow letters of figures.
        <EmphasizedNumber variant="subtitle1" fontSize={wordSize(t('notAttended'), width)} sx={{ zIndex: 1 }}>
          {t('notAttended')}
        </EmphasizedNumber>
      )}
    </Box>
  );
}

/** A popular artist's fans have ranks of six digits. */
const rankSize = (rank: number, width: number) => Math.min(15, (width - 10) / (0.62 * String(rank).length));

const wordSize = (word: string, width: number) => Math.min(13, width / 5, (width - 8) / (0.6 * word.length));

const diamond = (side: number) => ({ boxSizing: 'border-box', width: side, height: side, transform: 'rotate(-45deg)' }) as const;

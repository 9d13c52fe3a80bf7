/*
 * Renders two buttons side by side, with the remaining stock above the second if the gacha is
 * limited. It decides nothing itself: canDraw and gachaRolling come from the parent, and a tap
 * goes back through onDrawAgain. While gacha is undefined, the collection link uses the configured
 * artist and the stock line is left out.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, EmphasizedNumber } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import type { GachaOrderConnectionFragment } from '../shared/GachaResult.generated';

interface GachaResultActionsProps {
  gacha: GachaOrderConnectionFragment['gacha'] | undefined;
  /** False where too little is left, or the fan can't pay. */
  canDraw: boolean;
  /**
   * Disables the button during a draw, so that a second tap can't ask for another.
   */
  gachaRolling: boolean;
  onDrawAgain: () => void;
}

/** The buttons below a result: one opens the collection, one draws again. */
export function GachaResultActions({ gacha, canDraw, gachaRolling, onDrawAgain }: GachaResultActionsProps) {
  const { t } = useTranslator('gachaResult');
  const { routerPages, generatePath } = useRouter();
  // Shown as remaining / total, such as "12 / 100"; a missing number is shown as 0.
  const { remainingLimitedItemCount, totalLimitedItemCount } = gacha ?? {};
  // Follows canDraw alone: during a draw the button is disabled, but the stock line keeps its
  // colour.
  const color = canDraw ? 'text.primary' : 'text.hint';

  return (
    <Stack direction="row" spacing={4} sx={{ alignItems: 'flex-end', px: 5, pt: 3, pb: 5 }}>
      <Button
        variant="outlined"
        size="large"
        fullWidth
        href={generatePath(routerPages.ArtistCollections, { artistId: gacha?.artistId ?? EnvironmentConfig.artistId })}
      >
        {t('toCollections')}
      </Button>
      <Stack spacing={1} sx={{ width: '100%' }}>
        {gacha?.isLimited && (
          <Stack direction="row" spacing={2} sx={{ justifyContent: 'center', alignItems: 'baseline', color }}>
            <Typography variant="caption">{t('remaining')}</Typography>
            <EmphasizedNumber variant="subtitle2">
              {`${remainingLimitedItemCount ?? 0} / ${totalLimitedItemCount ?? 0}`}
            </EmphasizedNumber>
          </Stack>
        )}
        <Button size="large" fullWidth disabled={!canDraw || gachaRolling} onClick={onDrawAgain}>
          {t('turnAgain')}
        </Button>
      </Stack>
    </Stack>
  );
}

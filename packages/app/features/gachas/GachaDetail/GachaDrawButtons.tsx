/*
 * Offers one draw or ten of a gacha, each button with its cost in points or tickets, and reports
 * the chosen count through onClickTrigger. A sold-out gacha gets a single disabled button instead,
 * and a limited one also shows its remaining stock. The parent's disabled flag and the stock check
 * here together decide whether a button can be clicked.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, EmphasizedNumber } from 'morvel-ui';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';
import type { GachaTicketConnectionFragment } from '~/data/documents/fragments/GachaTicketConnection.generated';
import { PointPriceChip } from '~/features/wallet/shared/PointPriceChip';
import { useTranslator } from '~/locales/useTranslator';
import { priceDraws } from '../shared/priceDraws';
import { TicketCountPill } from '../shared/TicketCountPill';
import type { DrawCount } from '../shared/useDraw';

interface GachaDrawButtonsProps {
  gacha: GachaDetailNodeFragment;
  gachaTicket?: GachaTicketConnectionFragment | null;
  /**
   * Blocks both buttons, even for a draw that is still pending.
   */
  disabled: boolean;
  /**
   * Changes no more than the colour of the stock line. The parent has to include it in disabled as
   * well.
   */
  isOutside: boolean;
  /** Whether the answer to so many draws got lost. They can be confirmed again, however few items are left. */
  isPending: (count: DrawCount) => boolean;
  onClickTrigger: (count: DrawCount) => void;
}

export function GachaDrawButtons(props: GachaDrawButtonsProps) {
  const { gacha, gachaTicket, disabled, isOutside, isPending, onClickTrigger } = props;
  const { t } = useTranslator('gachaDetail');
  const { handleLoginModal } = useLoginGuard();
  const { isLimited, isSoldOut, gachaRollType, price } = gacha;
  // A missing count is read as 0, which in a limited gacha disables both buttons unless a draw is
  // pending. In an unlimited one the count is neither checked nor shown.
  const remaining = gacha.remainingLimitedItemCount ?? 0;

  // With 9 left in a limited gacha, 9 < 1 is false and one draw stays possible, but 9 < 10
  // disables ten, unless isPending(10) holds. Roll types other than prepaid_point cost one ticket
  // per draw, so the pill shows the count itself.
  return (
    <Box id="gacha-draw-area" sx={{ px: 5, pb: 5 }}>
      {isSoldOut ? (
        <Button disabled fullWidth sx={{ height: 72 }}>
          {t('soldOutBtn')}
        </Button>
      ) : (
        <Stack direction="row" spacing={3}>
          {([1, 10] as const).map((count) => (
            <Button
              key={count}
              disabled={disabled || (!!isLimited && remaining < count && !isPending(count))}
              onClick={handleLoginModal(() => onClickTrigger(count))}
              sx={drawButton}
            >
              <span>{t('pullAround', { number: count })}</span>
              {gachaRollType === 'prepaid_point' ? (
                <PointPriceChip point={priceDraws(price, count)} sx={cost} />
              ) : (
                <TicketCountPill ticket={count} src={gachaTicket?.thumbnails?.standard?.mediumUri ?? ''} sx={cost} />
              )}
            </Button>
          ))}
        </Stack>
      )}
      {isLimited && (
        <Stack
          direction="row"
          spacing={1}
          sx={{
            alignItems: 'baseline',
            justifyContent: 'flex-end',
            mt: 2,
            color: isSoldOut || isOutside ? 'text.hint' : 'text.primary',
          }}
        >
          <Typography variant="caption">{t('remain')}</Typography>
          <EmphasizedNumber variant="h5">{remaining}</EmphasizedNumber>
          <EmphasizedNumber variant="subtitle1">{` / ${gacha.totalLimitedItemCount ?? 0}`}</EmphasizedNumber>
        </Stack>
      )}
    </Box>
  );
}

/**
 * A zero flex basis and minWidth 0 give both buttons the same width, whatever their content.
 */
const drawButton = {
  flex: '1 1 0',
  minWidth: 0,
  minHeight: 72,
  px: 2,
  flexDirection: 'column',
  gap: 1.5,
  '&:not(.Mui-disabled)': { backgroundImage: 'linear-gradient(rgb(255 255 255 / 22%), transparent 60%)' },
  '&.Mui-disabled > span:last-of-type': { opacity: 0.5 },
} as const;

/**
 * Shared by both kinds of cost, so that points and tickets look alike on the button.
 */
const cost = { bgcolor: 'background.paper', color: 'text.primary' } as const;

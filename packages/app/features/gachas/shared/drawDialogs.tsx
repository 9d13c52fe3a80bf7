/*
 * Asks the fan to confirm a draw: with tickets, with points, or with points because the tickets
 * don't suffice. Each variant fills the shared confirmation dialog with its own texts and hands
 * the remaining props through. They hold no state and calculate nothing, so the caller decides
 * which one is open and what the draws cost.
 */
import Typography from '@mui/material/Typography';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { PointPriceChip } from '~/features/wallet/shared/PointPriceChip';
import { useTranslator } from '~/locales/useTranslator';

interface DrawDialogProps {
  open: boolean;
  onClose: () => void;
  onRefusal: (refusal: unknown) => void;
  /** Draws, and resolves when the result is there. */
  onClick: () => Promise<unknown> | unknown;
  /**
   * Reaches the dialog as `busy`. The caller has to keep it in step with the draw.
   */
  gachaRolling: boolean;
}

/**
 * `onClick` and `gachaRolling` are taken out because the dialog knows them by other names. The
 * rest is spread first, so it can't override the props set here.
 */
export function RollByTicketConfirmModal({ count, onClick, gachaRolling, ...dialog }: DrawDialogProps & { count: number }) {
  const { t } = useTranslator('gachaDetail');
  return (
    <ConfirmDialog
      {...dialog}
      prerender
      title={t('confirmRollGachaTitle')}
      content={t('confirmRollGachaDesc', { number: count })}
      cancelText={t('close')}
      confirmText={t('draw')}
      onConfirm={onClick}
      busy={gachaRolling}
    />
  );
}

/**
 * `price` is the total for all `count` draws: `DrawStage` passes the same value as `point` to
 * `InsufficientTicketModal`. If one draw costs 300, ten arrive here as 3000, and the text must not
 * multiply again.
 */
export function RollByPointConfirmModal({
  count,
  price,
  onClick,
  gachaRolling,
  ...dialog
}: DrawDialogProps & { count: number; price: number }) {
  const { t } = useTranslator('gachaDetail');
  return (
    <ConfirmDialog
      {...dialog}
      prerender
      title={t('confirmRollGachaByPointTitle')}
      content={t('confirmRollGachaByPointDesc', { price, number: count })}
      cancelText={t('close')}
      confirmText={t('draw')}
      onConfirm={onClick}
      busy={gachaRolling}
    />
  );
}

interface InsufficientTicketModalProps extends DrawDialogProps {
  /** What the draws cost together. */
  point: number;
  /**
   * Only shown, below the price; it isn't compared with `point` here.
   */
  prepaidPointBalance: number;
  /**
   * Not read here; it goes to the dialog with the remaining props.
   */
  disabled?: boolean;
}

/** Offers to pay with points where the tickets don't suffice. */
export function InsufficientTicketModal({
  point,
  prepaidPointBalance,
  onClick,
  gachaRolling,
  ...dialog
}: InsufficientTicketModalProps) {
  const { t } = useTranslator('gachaDetail');
  return (
    <ConfirmDialog
      {...dialog}
      prerender
      title={t('insufficientGachaTicketTitle')}
      content={
        <>
          <Typography variant="body2">{t('insufficientGachaTicketContent')}</Typography>
          <PointPriceChip size="large" point={point} sx={{ my: 5 }} />
          <Typography variant="body2" sx={{ pb: 7, color: 'text.secondary' }}>
            {t('prepaidPointBalance', { prepaidPointBalance })}
          </Typography>
        </>
      }
      cancelText={t('close')}
      confirmText={t('draw')}
      onConfirm={onClick}
      busy={gachaRolling}
    />
  );
}

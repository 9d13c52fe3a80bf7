/*
 * Asks the fan to confirm the purchase of the chosen pack. Apart from the pack, its props go to
 * ConfirmDialog as they are.
 */
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useTranslator } from '~/locales/useTranslator';
import type { PointPack } from '../shared/pointPacks';

interface PointChargeConfirmModalProps {
  open: boolean;
  /**
   * Undefined while nothing is chosen; the question is then built without points and price.
   */
  pack?: PointPack;
  onClose: () => void;
  onDismiss: () => void;
  onConfirm: () => Promise<void>;
}

export function PointChargeConfirmModal({ pack, ...dialog }: PointChargeConfirmModalProps) {
  const { t } = useTranslator('prepaidPointCharge');
  return (
    <ConfirmDialog
      {...dialog}
      title={t('confirmCharge')}
      content={t('confirmChargeDescription', { point: pack?.points, price: pack?.price })}
      cancelText={t('cancel')}
      confirmText={t('toBuy')}
    />
  );
}

import { SpendDialog } from '~/core/forms/SpendDialog';
import { useTranslator } from '~/locales/useTranslator';
import type { PointPack } from '../shared/pointPacks';

interface PointChargeConfirmModalProps {
  open: boolean;
  pack?: PointPack;
  onClose: () => void;
  onDismiss: () => void;
  onConfirm: () => Promise<void>;
}

export function PointChargeConfirmModal({ pack, ...dialog }: PointChargeConfirmModalProps) {
  const { t } = useTranslator('prepaidPointCharge');
  return (
    <SpendDialog
      {...dialog}
      title={t('confirmCharge')}
      content={t('confirmChargeDescription', { point: pack?.points, price: pack?.price })}
      cancelText={t('cancel')}
      confirmText={t('toBuy')}
    />
  );
}

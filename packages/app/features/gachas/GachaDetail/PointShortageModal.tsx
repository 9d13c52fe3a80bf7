import { InformationModal } from 'morvel-ui';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { useTranslator } from '~/locales/useTranslator';

interface PointShortageModalProps {
  open: boolean;
  onClose: () => void;
  onBuy: () => void;
}

/** Leads from a draw that the fan can't pay to the sale of points. */
export function PointShortageModal({ open, onClose, onBuy }: PointShortageModalProps) {
  const { t } = useTranslator('gachaDetail');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('purchasePointConfirmTitle')}
      content={t('purchasePointConfirmDesc')}
      cancelText={t('cancel')}
      buttons={
        // This screen has a sheet for it.
        <GetPointsButton href={undefined} onClick={onBuy}>
          {t('toBuy')}
        </GetPointsButton>
      }
    />
  );
}

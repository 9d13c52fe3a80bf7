import { InformationModal } from 'morvel-ui';
import { GetPointsButton } from '~/features/wallet/shared/GetPointsButton';
import { useTranslator } from '~/locales/useTranslator';

interface PointShortageModalProps {
  open: boolean;
  onClose: () => void;
  onBuy: () => void;
}

/** Opens when the fan has too few points for a draw, and offers to buy some. */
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
        // Opens this screen's own sheet, in place of the link to the charge screen.
        <GetPointsButton href={undefined} onClick={onBuy}>
          {t('toBuy')}
        </GetPointsButton>
      }
    />
  );
}

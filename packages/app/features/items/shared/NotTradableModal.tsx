import { Button, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/** Explains why an item can't be requested from its owner in a trade. */
export function NotTradableModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('userItemDetail');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('notTradeConfirmTitle')}
      content={t('notTradeConfirmDesc')}
      buttons={
        <Button size="large" onClick={onClose} sx={{ minWidth: 212 }}>
          OK
        </Button>
      }
    />
  );
}

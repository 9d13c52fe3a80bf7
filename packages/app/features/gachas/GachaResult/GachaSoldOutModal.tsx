/*
 * Tells the fan that a draw failed, using the gachaResult texts. It keeps no state: the parent
 * owns `open`, and both the modal and its button only call onClose.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface GachaSoldOutModalProps {
  open: boolean;
  onClose: () => void;
}

export function GachaSoldOutModal({ open, onClose }: GachaSoldOutModalProps) {
  const { t } = useTranslator('gachaResult');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('gachaDrawErrorModalTitle')}
      content={t('gachaDrawErrorModalContent')}
      buttons={
        <Button size="large" onClick={onClose} sx={{ minWidth: 212 }}>
          {t('close')}
        </Button>
      }
    />
  );
}

/*
 * Asks the user to confirm before a wallet is created, and reports the answer through `onCreate`
 * or `onClose`. While `loading` is true, the modal gets no close handler, so it can't be dismissed
 * during the creation.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface InAppWalletCreateConfirmModalProps {
  open: boolean;
  loading: boolean;
  onClose: () => void;
  onCreate: () => void;
}

export function InAppWalletCreateConfirmModal({ open, loading, onClose, onCreate }: InAppWalletCreateConfirmModalProps) {
  const { t } = useTranslator('wallet');
  return (
    <InformationModal
      open={open}
      onClose={loading ? undefined : onClose}
      title={t('confirm')}
      content={t('confirmModalContent')}
      cancelText={t('close')}
      buttons={
        <Button size="large" loading={loading} onClick={onCreate} sx={{ minWidth: 212 }}>
          {t('create')}
        </Button>
      }
    />
  );
}

import { Button, InformationModal } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface DeleteCollectionModalProps {
  open: boolean;
  onClose: () => void;
  onRemove: () => Promise<unknown>;
}

export function DeleteCollectionModal({ open, onClose, onRemove }: DeleteCollectionModalProps) {
  const { t } = useTranslator(['consoleCollectionDetail', 'common']);
  const { showError, showMessage } = useMessage();
  // Once for each opening: after the deletion this screen stays until the list can be drawn.
  const [remove, removing] = useOneAtATime(
    async () => {
      await onRemove();
      showMessage(t('deletedTheCollection'), 'success');
    },
    { open },
  );

  return (
    <InformationModal
      open={open}
      onClose={removing ? undefined : onClose}
      title={t('trashConfirmTitle')}
      content={t('trashConfirmDesc')}
      cancelText={t('cancel')}
      buttons={
        <Button size="large" loading={removing} onClick={() => remove().catch(showError)} sx={{ minWidth: 212 }}>
          {t('delete')}
        </Button>
      }
    />
  );
}

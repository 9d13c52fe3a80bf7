import { Button, InformationModal } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface DeleteItemModalProps {
  open: boolean;
  onClose: () => void;
  title: string;
  onRemove: () => Promise<unknown>;
}

export function DeleteItemModal({ open, onClose, title, onRemove }: DeleteItemModalProps) {
  const { t } = useTranslator(['consoleItems', 'common']);
  const { showError, showMessage } = useMessage();
  const [remove, removing] = useOneAtATime(
    async () => {
      try {
        await onRemove();
        showMessage(t('deletedItem'), 'success');
      } catch (error) {
        showError(error);
      }
      onClose();
    },
    { open },
  );

  return (
    <InformationModal
      open={open}
      onClose={removing ? undefined : onClose}
      title={title}
      content={t('deleteItemModalDesc')}
      cancelText={t('cancel')}
      buttons={
        <Button size="large" loading={removing} onClick={() => remove()} sx={{ width: 212 }}>
          {t('delete')}
        </Button>
      }
    />
  );
}

import { Button, InformationModal } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface DeletePostModalProps {
  open: boolean;
  loading: boolean;
  onDelete: () => Promise<unknown>;
  onClose: () => void;
}

export function DeletePostModal({ open, loading, onDelete, onClose }: DeletePostModalProps) {
  const { t } = useTranslator('postDetail');
  const { showMessage, showError } = useMessage();

  const [remove, removing] = useOneAtATime(
    async () => {
      try {
        await onDelete();
        showMessage(t('theDeletionIsComplete'), 'success');
      } catch {
        showError(t('anErrorHasOccurred'));
      }
      onClose();
    },
    { open },
  );

  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('titleModalDelete')}
      content={t('contentModalDelete')}
      buttons={
        <Button size="large" loading={loading || removing} onClick={() => remove()} sx={{ width: 212 }}>
          {t('textButtonOkModalDelete')}
        </Button>
      }
      cancelText={t('textButtonCloseModalDelete')}
    />
  );
}

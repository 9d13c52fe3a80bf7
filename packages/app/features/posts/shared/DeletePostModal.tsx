/*
 * Asks the fan to confirm before a post is deleted, and tells how it went. `open` and `onClose`
 * pass straight through to the dialog.
 */
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface DeletePostModalProps {
  open: boolean;
  /**
   * Must return the deletion's promise, so that the dialog can tell success from failure.
   */
  onDelete: () => Promise<unknown>;
  onClose: () => void;
}

export function DeletePostModal({ onDelete, ...dialog }: DeletePostModalProps) {
  const { t } = useTranslator('postDetail');
  const { showError } = useMessage();
  return (
    <ConfirmDialog
      {...dialog}
      title={t('titleModalDelete')}
      content={t('contentModalDelete')}
      cancelText={t('textButtonCloseModalDelete')}
      confirmText={t('textButtonOkModalDelete')}
      onConfirm={onDelete}
      successText={t('theDeletionIsComplete')}
      onError={() => showError(t('anErrorHasOccurred'))}
    />
  );
}

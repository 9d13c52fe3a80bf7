import { SpendDialog } from '~/core/forms/SpendDialog';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface DeleteMissionDialogProps {
  missionId: string | undefined;
  onClose: () => void;
  onDelete: (id: string) => Promise<unknown>;
}

/** One dialog for the whole list: a card's own would vanish with the card, before it could close. */
export function DeleteMissionDialog({ missionId, onClose, onDelete }: DeleteMissionDialogProps) {
  const { t } = useTranslator('consoleMissions');
  const { showError, showMessage } = useMessage();

  async function confirm() {
    if (!missionId) return;
    try {
      await onDelete(missionId);
    } catch (error) {
      showError(error);
      throw error;
    }
    showMessage(t('deleteMissionComplete'), 'success');
    onClose();
  }

  return (
    <SpendDialog
      open={!!missionId}
      onClose={onClose}
      title={t('deleteTitle')}
      content={t('deleteContent')}
      cancelText={t('cancelDelete')}
      confirmText={t('okDelete')}
      onConfirm={confirm}
    />
  );
}

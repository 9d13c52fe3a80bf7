import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useTranslator } from '~/locales/useTranslator';

interface DeleteMissionDialogProps {
  missionId: string | undefined;
  onClose: () => void;
  onDelete: (id: string) => Promise<unknown>;
}

/** One dialog for the whole list: a card's own would vanish with the card, before it could close. */
export function DeleteMissionDialog({ missionId, onClose, onDelete }: DeleteMissionDialogProps) {
  const { t } = useTranslator('consoleMissions');
  return (
    <ConfirmDialog
      open={!!missionId}
      onClose={onClose}
      title={t('deleteTitle')}
      content={t('deleteContent')}
      cancelText={t('cancelDelete')}
      confirmText={t('okDelete')}
      onConfirm={() => onDelete(missionId ?? '')}
      successText={t('deleteMissionComplete')}
      staysOpenOnRefusal
    />
  );
}

/*
 * Asks for confirmation before a collection is deleted. ConfirmDialog gets open and onClose
 * unchanged and runs onRemove as its onConfirm, so the request itself and what follows it belong
 * to the caller.
 */
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useTranslator } from '~/locales/useTranslator';

interface DeleteCollectionModalProps {
  open: boolean;
  onClose: () => void;
  onRemove: () => Promise<unknown>;
}

export function DeleteCollectionModal({ onRemove, ...dialog }: DeleteCollectionModalProps) {
  const { t } = useTranslator(['consoleCollectionDetail', 'common']);
  return (
    <ConfirmDialog
      {...dialog}
      title={t('trashConfirmTitle')}
      content={t('trashConfirmDesc')}
      cancelText={t('cancel')}
      confirmText={t('delete')}
      onConfirm={onRemove}
      successText={t('deletedTheCollection')}
      staysOpenOnRefusal
    />
  );
}

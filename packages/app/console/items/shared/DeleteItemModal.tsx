/*
 * Asks for confirmation before an item is deleted and supplies the texts. The caller holds the
 * open state and hands in the deletion, which runs on confirming.
 */
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useTranslator } from '~/locales/useTranslator';

interface DeleteItemModalProps {
  open: boolean;
  onClose: () => void;
  title: string;
  onRemove: () => Promise<unknown>;
}

export function DeleteItemModal({ onRemove, ...dialog }: DeleteItemModalProps) {
  const { t } = useTranslator(['consoleItems', 'common']);
  return (
    <ConfirmDialog
      {...dialog}
      content={t('deleteItemModalDesc')}
      cancelText={t('cancel')}
      confirmText={t('delete')}
      onConfirm={onRemove}
      successText={t('deletedItem')}
    />
  );
}

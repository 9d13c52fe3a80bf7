import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ItemPickerDialog } from '../../items/shared/ItemPickerDialog';
import { CreateButton } from '../../shell/CreateButton';
import { AddItemProgressModal } from './AddItemProgressModal';
import { PickerItemCard } from './PickerItemCard';

/** Puts one more of the artist's items into the collection; an item has at most one. */
export function CollectionAddItemButton({ onAddItem }: { onAddItem: (itemId: string) => Promise<unknown> }) {
  const { t } = useTranslator('consoleCollectionCreate');
  const { showError, showMessage } = useMessage();
  const [open, setOpen] = useState(false);
  const [adding, setAdding] = useState(false);

  async function add(itemId: string) {
    setAdding(true);
    try {
      await onAddItem(itemId);
      showMessage(t('editMessage'), 'success');
      setOpen(false);
    } catch (error) {
      showError(error);
    }
    setAdding(false);
  }

  return (
    <>
      <CreateButton aria-haspopup="dialog" onClick={() => setOpen(true)} />
      <ItemPickerDialog
        open={open}
        onClose={() => setOpen(false)}
        t={t}
        isOffered={({ collection }) => !collection}
        drawItem={(choice) => <PickerItemCard key={choice.item.id} {...choice} />}
        onAdd={({ id }) => add(id)}
      />
      <AddItemProgressModal open={adding} />
    </>
  );
}

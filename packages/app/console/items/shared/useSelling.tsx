/*
 * Decides whether a tap on the sale button toggles the sale at once or opens a confirmation first.
 * The caller renders the returned dialog beside its own button; both ways end in the same
 * `toggle`.
 */
import { useState } from 'react';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { SalesStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { ItemOperations } from './useItemOperations';

type SoldItem = Pick<ItemSelectBoxFragment, 'id' | 'price' | 'salesStatus'>;

/** Starts and stops an item's sale. Most items are created without a price: the artist confirms before fans get one for free. */
export function useSelling(item: Partial<SoldItem> | undefined, onToggleSelling: ItemOperations['onToggleSelling']) {
  const { t } = useTranslator(['consoleItems', 'common']);
  const [confirming, setConfirming] = useState(false);
  const { id = '', price, salesStatus } = item ?? {};
  const isSelling = salesStatus === SalesStatus.Active;
  const toggle = () => onToggleSelling(id, isSelling);

  // Closes after confirming only once the toggle's promise has fulfilled; a rejection would leave
  // it open.
  const confirmDialog = (
    <ConfirmDialog
      open={confirming}
      onClose={() => setConfirming(false)}
      title={t('startSellingLabel')}
      content={t('price', { price: 0 })}
      cancelText={t('cancel')}
      confirmText={t('startSellingLabel')}
      onConfirm={() => toggle().then(() => setConfirming(false))}
    />
  );
  // A price of 0 and a missing one both count as none: a stopped item at 0 opens the dialog, one
  // at 300 starts at once, and stopping doesn't ask.
  return { isSelling, toggleSelling: () => (isSelling || price ? toggle() : setConfirming(true)), confirmDialog };
}

import { useState } from 'react';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { SalesStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { ItemOperations } from './useItemOperations';

type SoldItem = Pick<ItemSelectBoxFragment, 'id' | 'price' | 'salesStatus'>;

/** Starts and stops an item's sale. Most items are made without a price: before fans get one for nothing, the artist is asked. */
export function useSelling(item: Partial<SoldItem> | undefined, onToggleSelling: ItemOperations['onToggleSelling']) {
  const { t } = useTranslator(['consoleItems', 'common']);
  const [asking, setAsking] = useState(false);
  const { id = '', price, salesStatus } = item ?? {};
  const isSelling = salesStatus === SalesStatus.Active;
  const toggle = () => onToggleSelling(id, isSelling);

  const question = (
    <ConfirmDialog
      open={asking}
      onClose={() => setAsking(false)}
      title={t('startSellingLabel')}
      content={t('price', { price: 0 })}
      cancelText={t('cancel')}
      confirmText={t('startSellingLabel')}
      onConfirm={() => toggle().then(() => setAsking(false))}
    />
  );
  return { isSelling, toggleSelling: () => (isSelling || price ? toggle() : setAsking(true)), question };
}

import Box from '@mui/material/Box';
import { Layout } from 'morvel-ui';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { BottomBarButton } from '../../shell/BottomBarButton';
import { ConsoleDialog } from '../../shell/ConsoleDialog';
import { SearchForm } from '../../shell/SearchForm';
import { ItemChoiceSkeleton } from './ItemChoiceSkeleton';
import { type IsOffered, useItemChoices } from './useItemChoices';

export interface ItemChoice {
  item: ItemSelectBoxFragment;
  checked: boolean;
  /** Called without an item, it clears the selection. */
  onSelect: (item?: ItemSelectBoxFragment) => void;
}

interface ItemPickerProps {
  /** Texts of the form that needs an item. */
  t: (key: 'itemSelection' | 'emptyItemSelect' | 'addSelectedItem') => string;
  /** Leaves out items that can't be chosen. Without it, all of the artist's items are offered. */
  isOffered?: IsOffered;
  /** Texts of a field that narrows the list by title. */
  searchTexts?: ComponentProps<typeof SearchForm>['t'];
  renderItem: (choice: ItemChoice) => ReactNode;
  /** Shows its own errors and never rejects. The selection is cleared afterwards. */
  onAdd: (item: ItemSelectBoxFragment) => Promise<unknown>;
}

/** A full-screen dialog in which the artist selects one of their own items. */
export const ItemPickerDialog = ({ open, onClose, ...picker }: ItemPickerProps & { open: boolean; onClose: () => void }) => (
  <ConsoleDialog back disabledScroll open={open} onClose={onClose} title={picker.t('itemSelection')}>
    <ItemPicker {...picker} />
  </ConsoleDialog>
);

function ItemPicker({ t, isOffered, searchTexts, renderItem, onAdd }: ItemPickerProps) {
  const [keyword, setKeyword] = useState('');
  const { items, list } = useItemChoices(isOffered, keyword);
  // Kept whole, since the next search may no longer list it.
  const [selected, select] = useState<ItemSelectBoxFragment>();
  const [add, adding] = useAsyncAction(async (item: ItemSelectBoxFragment) => {
    await onAdd(item);
    select(undefined);
  });

  const bar = (
    <>
      {selected && (
        <BottomBarButton loading={adding} onClick={() => add(selected)}>
          {t('addSelectedItem')}
        </BottomBarButton>
      )}
    </>
  );

  return (
    <Layout.ContainerWithFixedBottomItem BottomItem={bar} sx={{ px: 5, py: 6 }}>
      {searchTexts && (
        <Box sx={{ pb: 4 }}>
          <SearchForm t={searchTexts} onSearch={setKeyword} />
        </Box>
      )}
      <InfiniteList
        {...list}
        enough={10}
        nodes={items?.map((item) => renderItem({ item, checked: item.id === selected?.id, onSelect: select }))}
        emptyMessage={t('emptyItemSelect')}
        loadingComponent={<ItemChoiceSkeleton count={4} />}
      />
    </Layout.ContainerWithFixedBottomItem>
  );
}

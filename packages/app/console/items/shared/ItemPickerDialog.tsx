import { type ReactNode, useState } from 'react';
import { IconButton, Layout, Modal } from 'morvel-ui';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { OverlayPage } from '~/core/frame/OverlayPage';
import { PageLayout } from '~/core/frame/PageLayout';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { BottomBarButton } from '../../shell/BottomBarButton';
import { ItemChoiceSkeleton } from './ItemChoiceSkeleton';
import { type IsOffered, useItemChoices } from './useItemChoices';

interface ItemPickerProps {
  onClose: () => void;
  /** Texts of the form that needs an item. */
  t: (key: 'itemSelection' | 'emptyItemSelect' | 'addSelectedItem') => string;
  /** Without it, all of the artist's items are. */
  isOffered?: IsOffered;
  drawItem: (item: ItemSelectBoxFragment, choice: { checked: boolean; onSelect: (id: string) => void }) => ReactNode;
  /** The choice ends with it, however it ends. */
  onAdd: (item: ItemSelectBoxFragment) => Promise<unknown>;
}

/** A page above the present one, on which the artist chooses one of the own items. */
export function ItemPickerDialog({ open, ...picker }: ItemPickerProps & { open: boolean }) {
  const { user } = useCurrentUser();
  return (
    <Modal bare open={open} onClose={picker.onClose} aria-label={picker.t('itemSelection')}>
      <ArtistThemeProvider artistId={user?.uid}>
        <OverlayPage>
          <ItemPicker {...picker} />
        </OverlayPage>
      </ArtistThemeProvider>
    </Modal>
  );
}

function ItemPicker({ onClose, t, isOffered, drawItem, onAdd }: ItemPickerProps) {
  const { items, list } = useItemChoices(isOffered);
  const [selectedId, setSelectedId] = useState<string>();
  const selected = items?.find(({ id }) => id === selectedId);
  const [add, adding] = useOneAtATime(async (item: ItemSelectBoxFragment) => {
    await onAdd(item);
    setSelectedId(undefined);
  });

  const bar = (
    <div>
      {selected && (
        <BottomBarButton loading={adding} onClick={() => add(selected)}>
          {t('addSelectedItem')}
        </BottomBarButton>
      )}
    </div>
  );

  return (
    <PageLayout
      disabledScroll
      header={{ left: <IconButton.Back edge="start" color="white" onClick={onClose} />, title: t('itemSelection') }}
    >
      <Layout.ContainerWithFixedBottomItem BottomItem={bar} sx={{ px: 5, py: 6 }}>
        <InfiniteList
          {...list}
          nodes={items?.map((item) => drawItem(item, { checked: item === selected, onSelect: setSelectedId }))}
          emptyMessage={t('emptyItemSelect')}
          loadingComponent={<ItemChoiceSkeleton count={4} />}
        />
      </Layout.ContainerWithFixedBottomItem>
    </PageLayout>
  );
}

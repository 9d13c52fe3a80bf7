/*
 * Lays out the item's card, the action bar, the full-screen viewer and the delete dialog, and
 * holds the state that opens or flips them. The buttons set this state, and the item itself comes
 * from the hook.
 */
import Stack from '@mui/material/Stack';
import { useState } from 'react';
import { ItemViewer } from '~/core/media/ItemViewer';
import type { ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { DeleteItemModal } from '../shared/DeleteItemModal';
import { ConsoleItemActionBar } from './ConsoleItemActionBar';
import { ConsoleItemTypeView } from './ConsoleItemTypeView';
import type { useConsoleItemDetail } from './useConsoleItemDetail';

export function ConsoleItemDetailBody({ state, onRemove, onSettingAvatar, ...toggles }: ViewProps<typeof useConsoleItemDetail>) {
  const { t } = useTranslator('consoleItemDetail');
  const { artistId, item, loading, serialList } = state;
  // Shared by the card and the full-screen viewer, so both show the same side.
  const [isFlipped, setIsFlipped] = useState(false);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const [deleting, setDeleting] = useState(false);
  // Here onRemove only opens the delete dialog; the prop of the same name, which deletes, goes to
  // that dialog. The ticket view gets this same object, so its buttons open the same viewer and
  // dialog.
  const bar = { ...toggles, onFullScreen: () => setIsFullScreen(true), onRemove: () => setDeleting(true) };

  return (
    <Stack sx={{ minHeight: '100%' }}>
      <ConsoleItemTypeView
        item={item}
        isFlipped={isFlipped}
        onFlip={() => setIsFlipped(!isFlipped)}
        onSettingAvatar={onSettingAvatar}
        ticket={{ ...bar, artistId, loading, serialList }}
      />
      <ConsoleItemActionBar item={item} loading={loading} {...bar} />
      <ItemViewer open={isFullScreen} onClose={() => setIsFullScreen(false)} thumbnail={item?.thumbnail} isFlipped={isFlipped} />
      <DeleteItemModal open={deleting} onClose={() => setDeleting(false)} title={t('deleteItemModalTitle')} onRemove={onRemove} />
    </Stack>
  );
}

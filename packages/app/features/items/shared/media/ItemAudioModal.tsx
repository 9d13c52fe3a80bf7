/*
 * Puts the sound page of an item into a full-screen dialog. `open` goes to the modal and also to
 * `ItemAudioPage`, which stays mounted after closing and can't tell otherwise that it is hidden.
 */
import MuiModal from '@mui/material/Modal';
import Typography from '@mui/material/Typography';
import { Fade, IconButton } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { OverlayPage } from '~/core/frame/OverlayPage';
import { useTranslator } from '~/locales/useTranslator';
import { type AudioItem, ItemAudioPage } from './ItemAudioPage';

export interface ItemAudioModalProps {
  open: boolean;
  /**
   * Without an item the dialog has no label and shows the "not found" text in place of the player.
   */
  item?: AudioItem | null;
  onClose: () => void;
}

/** An item's sound in full screen. Leave it mounted: while closed it is only hidden, and goes on where it stopped. */
export function ItemAudioModal({ open, item, onClose }: ItemAudioModalProps) {
  const { t } = useTranslator('ownedItemDetail');
  // `keepMounted` is what preserves the page's state between openings. As the overlay is therefore
  // mounted while hidden too, it gets `onClose` only when open.
  return (
    <MuiModal open={open} keepMounted onClose={onClose}>
      <div role="dialog" aria-modal aria-label={item?.title ?? undefined} style={{ outline: 'none' }}>
        <OverlayPage onClose={open ? onClose : undefined}>
          <BaseLayout isFullScreen header={{ left: <IconButton.Close size="medium" onClick={onClose} /> }}>
            <Fade in sx={{ height: '100%' }}>
              {item ? (
                <ItemAudioPage item={item} open={open} />
              ) : (
                <Typography sx={{ p: 5, textAlign: 'center' }}>{t('itemNotFound')}</Typography>
              )}
            </Fade>
          </BaseLayout>
        </OverlayPage>
      </div>
    </MuiModal>
  );
}

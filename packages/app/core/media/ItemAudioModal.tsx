/*
 * Lays an item's audio page over the screen, under a header with a close button. The modal keeps
 * its content mounted, so closing doesn't remove the player; `open` is handed on to the page to
 * tell it.
 */
import Typography from '@mui/material/Typography';
import { Fade, IconButton, Modal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { BaseLayout } from '../frame/BaseLayout';
import { OverlayPage } from '../frame/OverlayPage';
import { type AudioItem, ItemAudioPage } from './ItemAudioPage';

interface ItemAudioModalProps {
  open: boolean;
  /**
   * Without an item the modal still opens, but shows a message in place of the player, and has no
   * label.
   */
  item?: AudioItem | null;
  onClose: () => void;
}

/** Full-screen audio player for an item. Leave it mounted: while closed it is only hidden, and resumes where it stopped. */
export function ItemAudioModal({ open, item, onClose }: ItemAudioModalProps) {
  const { t } = useTranslator('ownedItemDetail');
  return (
    <Modal bare open={open} keepMounted onClose={onClose} aria-label={item?.title ?? undefined}>
      <OverlayPage>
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
    </Modal>
  );
}

/*
 * Shows a single resource or the two sides of a card over the whole screen. `ItemViewer` decides
 * when the content is mounted and ties the page-wide hooks to `open`; `ViewerPage` picks the side,
 * and `ItemViewerMedia` picks an image or an encrypted video for each resource. `open` is passed
 * all the way down, because the content stays mounted after closing and a video must learn of it.
 */
import Box from '@mui/material/Box';
import Modal from '@mui/material/Modal';
import Typography from '@mui/material/Typography';
import { Fade, IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useCloseOnBack } from '../router/useCloseOnBack';
import { safeAreaStyles } from '../theme/safeAreaStyles';
import { ItemViewerDRMVideo } from './ItemViewerDRMVideo';
import { isEncrypted, type MediaResource } from './mediaResource';
import { usePrivacyScreen } from './usePrivacyScreen';
import { useZoomablePage } from './useZoomablePage';

interface ItemViewerProps {
  open: boolean;
  onClose: () => void;
  /** One image or video … */
  resource?: MediaResource | null;
  /** … or both sides of an item's card. */
  thumbnail?: { front?: MediaResource | null; back?: MediaResource | null } | null;
  isFlipped?: boolean;
}

/** Full-screen viewer for an item, with pinch zoom. Leave it mounted and toggle `open`. */
export function ItemViewer(props: ItemViewerProps) {
  const { open, onClose } = props;
  // A list of comments has many viewers: they load nothing before they are opened.
  const [wasOpened, setWasOpened] = useState(open);
  // Set while rendering, so React renders again at once with the new value. The check of
  // `wasOpened` prevents an endless loop. It never returns to false, so the content stays mounted
  // from the first opening on.
  if (open && !wasOpened) setWasOpened(true);
  // Many viewers can be mounted at once, so only an open one hands over its `onClose`.
  useCloseOnBack(open ? onClose : undefined);
  usePrivacyScreen(open);
  useZoomablePage(open, 2);

  return (
    <Modal open={open} onClose={onClose} keepMounted={wasOpened}>
      <ViewerPage {...props} />
    </Modal>
  );
}

/**
 * `modalRoot` holds what MUI's Modal adds to its child, such as `tabIndex` and the ref for its
 * focus trap. It must reach the root element.
 */
function ViewerPage({ open, onClose, resource, thumbnail, isFlipped = false, ...modalRoot }: ItemViewerProps) {
  const { t } = useTranslator('ownedItemDetail');
  const { front, back } = thumbnail ?? {};
  // A flipped card without a back still shows its front.
  const showsBack = isFlipped && !!back;
  return (
    <Box {...modalRoot} role="dialog" aria-modal aria-label={t('expansion')} sx={page}>
      <Fade in sx={{ height: '100%' }}>
        <Box sx={{ display: 'flex', alignItems: 'center', height: 56, px: 3 }}>
          <IconButton.Close bgcolor="grey.50" onClick={onClose} />
        </Box>
        <Box sx={{ height: 'calc(100% - 56px)' }}>
          {!resource && !thumbnail && <Typography sx={{ p: 7, textAlign: 'center' }}>{t('itemNotFound')}</Typography>}
          {resource && <ItemViewerMedia resource={resource} open={open} />}
          {front && <ItemViewerMedia resource={front} open={open} hidden={showsBack} />}
          {back && <ItemViewerMedia resource={back} open={open} hidden={!showsBack} />}
        </Box>
      </Fade>
    </Box>
  );
}

interface ItemViewerMediaProps {
  resource: MediaResource;
  open: boolean;
  /**
   * Hides with CSS alone: both sides of a card stay mounted, and a video on the hidden side gets
   * `open` as false.
   */
  hidden?: boolean;
}

function ItemViewerMedia({ resource, open, hidden = false }: ItemViewerMediaProps) {
  const { t } = useTranslator('itemInformation');
  return (
    <Box sx={{ display: hidden ? 'none' : 'flex', justifyContent: 'center', maxWidth: 600, height: '100%', mx: 'auto' }}>
      {isEncrypted(resource) ? (
        <ItemViewerDRMVideo resource={resource} open={open && !hidden} />
      ) : (
        <Box
          component="img"
          src={resource.compressedUri || resource.uri || undefined}
          // Phones describe only images with a name.
          alt={t('image')}
          sx={{ width: '100%', height: '100%', objectFit: 'contain' }}
        />
      )}
    </Box>
  );
}

const page = {
  boxSizing: 'border-box',
  height: '100%',
  pt: safeAreaStyles.safeAreaTop,
  bgcolor: 'background.default',
  outline: 'none',
} as const;

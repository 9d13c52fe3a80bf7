import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { type SyntheticEvent, useState } from 'react';
import ReactCrop from 'react-image-crop';
import 'react-image-crop/dist/ReactCrop.css';
import { Button, bottomInset, IconButton, landscapePhone, Modal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { useAsyncAction } from '../forms/useAsyncAction';
import { BaseLayout } from '../frame/BaseLayout';
import { OverlayPage } from '../frame/OverlayPage';
import { useMessage } from '../messages/useMessage';
import { type CropBox, largestBox, toPixelCrop } from './cropImage';
import { cropToLimit } from './cropToLimit';
import type { UploadResult } from './types';

export interface ImageEditModalProps {
  open: boolean;
  /** URL of the picked image. */
  src: string;
  onClose: () => void;
  /** Width divided by height. */
  ratio?: number;
  onUploadFile: (blob: Blob) => Promise<UploadResult>;
  onSave: (result: UploadResult, blob: Blob) => unknown;
}

/** A dialog to crop an image, which is then uploaded. */
export function ImageEditModal({ open, onClose, ...picture }: ImageEditModalProps) {
  const { t } = useTranslator('threadCreate');
  return (
    <Modal bare open={open} onClose={onClose} aria-label={t('imageEditTitle')} className="ImageEditModal">
      <PictureEditor {...picture} onClose={onClose} />
    </Modal>
  );
}

function PictureEditor({ src, onClose, ratio = 375 / 281, onUploadFile, onSave }: Omit<ImageEditModalProps, 'open'>) {
  const { t } = useTranslator('threadCreate');
  const { showError } = useMessage();
  const [image, setImage] = useState<HTMLImageElement | 'broken'>();
  const [box, setBox] = useState<CropBox>({ unit: '%', x: 0, y: 0, width: 100, height: 100 / ratio, aspect: ratio });

  const [save, saving] = useAsyncAction(async () => {
    if (!(image instanceof HTMLImageElement)) return;
    const blob = await cropToLimit(image, toPixelCrop(image, box));
    const result = await onUploadFile(blob);
    // A user who went back meanwhile doesn't want the image any more.
    if (image.isConnected) await onSave(result, blob);
  });
  const onError = (failure: unknown) => {
    showError(typeof failure === 'string' ? t([failure], failure) : failure);
  };

  function onLoad({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
    setImage(currentTarget);
    setBox(largestBox(currentTarget, ratio));
  }

  return (
    <OverlayPage>
      <BaseLayout
        isFullScreen
        disabledScroll
        header={{
          left: <IconButton.Back edge="start" onClick={onClose} />,
          title: t('imageEditTitle'),
          right: (
            <Button
              color="primary"
              loading={saving}
              onClick={() => save().catch(onError)}
              sx={{ flexShrink: 0, whiteSpace: 'nowrap' }}
            >
              {t('keep')}
            </Button>
          ),
        }}
      >
        <Box sx={editorStyle}>
          {image === 'broken' ? (
            <Typography role="alert" color="inherit">
              {t('canvasIsEmpty')}
            </Typography>
          ) : (
            <ReactCrop
              crop={box}
              aspect={ratio}
              keepSelection
              // In percent: the image changes its size when the phone is folded or turned.
              onChange={(_, percentCrop) => setBox({ ...percentCrop, aspect: ratio })}
              // A frame that was shrunk to nothing in a corner couldn't be widened again.
              minWidth={gripSize}
              minHeight={gripSize}
              ariaLabels={{
                ...otherHandles,
                cropArea: t('crop.area'),
                nwDragHandle: t('crop.topLeft'),
                neDragHandle: t('crop.topRight'),
                swDragHandle: t('crop.bottomLeft'),
                seDragHandle: t('crop.bottomRight'),
              }}
              renderSelectionAddon={() => (
                <Typography
                  variant="body2"
                  color="inherit"
                  sx={{ position: 'absolute', top: 'calc(100% + 50px)', width: '100%', textAlign: 'center' }}
                >
                  {t('imageEditDesc')}
                </Typography>
              )}
            >
              <img src={src} alt="" onLoad={onLoad} onError={() => setImage('broken')} />
            </ReactCrop>
          )}
        </Box>
      </BaseLayout>
    </OverlayPage>
  );
}

/** With a fixed aspect ratio there are handles at the corners alone. */
const otherHandles = { nDragHandle: '', eDragHandle: '', sDragHandle: '', wDragHandle: '' };

/** A handle's width and height, in pixels. */
const gripSize = 40;

const corner = (vertical: 'Top' | 'Bottom', horizontal: 'Left' | 'Right') => ({
  [`border${vertical}`]: '4px solid white',
  [`border${horizontal}`]: '4px solid white',
});

const editorStyle = {
  ...bottomInset,
  display: 'grid',
  placeItems: 'center',
  containerType: 'size',
  height: '100%',
  bgcolor: 'black',
  color: 'white',
  // Leaves room for the hint below the lowest selection.
  '.ReactCrop__child-wrapper > img': { maxHeight: 'calc(100cqh - 200px)', bgcolor: 'white' },
  // On a phone in landscape the page is rotated. The image is rotated back, so that its frame follows a finger.
  [`@media ${landscapePhone}`]: {
    '.ReactCrop': { rotate: '90deg' },
    '.ReactCrop__child-wrapper > img': { maxHeight: 'calc(100cqw - 140px)' },
  },
  '&& .ReactCrop .ReactCrop__crop-selection': { border: '1px solid white', backgroundImage: 'none', animation: 'none' },
  '.ReactCrop .ReactCrop__drag-handle': {
    width: gripSize,
    height: gripSize,
    // In a small frame, one corner would cover the others.
    maxWidth: '50%',
    maxHeight: '50%',
    m: 0,
    border: 0,
    bgcolor: 'transparent',
    transform: 'none',
    '&.ord-nw': corner('Top', 'Left'),
    '&.ord-ne': corner('Top', 'Right'),
    '&.ord-sw': corner('Bottom', 'Left'),
    '&.ord-se': corner('Bottom', 'Right'),
  },
} as const;

/*
 * Shows the thread's picture and lets the writer attach another or take the new one back. The hook
 * for cropping and uploading reports its result to onChange, and the new thumbnail then comes back
 * in through the props.
 */
import Box from '@mui/material/Box';
import { Button, IconButton, Icons, Image } from 'morvel-ui';
import type { UploadResult } from '~/core/uploads/types';
import { useImageCropUpload } from '~/core/uploads/useImageCropUpload';
import { useTranslator } from '~/locales/useTranslator';

interface ThreadThumbnailPickerProps {
  userId: string | undefined;
  thumbnail: UploadResult;
  onChange: (thumbnail: UploadResult) => void;
  /** Removes the new image; the thread's stored one is shown again. */
  onWithdraw: () => void;
}

export function ThreadThumbnailPicker({ userId, thumbnail, onChange, onWithdraw }: ThreadThumbnailPickerProps) {
  const { t } = useTranslator('threadCreate');
  const { ImageEditModal, ModalProps, handleChoseFile } = useImageCropUpload({ userId, callback: onChange });
  // Only a fresh upload has a tmpPath. A stored picture, with just a fileUrl, gives false: it is
  // shown, but can be replaced and not removed.
  const isNew = !!thumbnail.tmpPath;
  // The negative margin takes the picture past the sides of the form; the button gets the same 5
  // back to line up with the fields.
  return (
    <Box sx={{ position: 'relative', mx: -5, mb: 4 }}>
      {thumbnail.fileUrl && <Image src={thumbnail.fileUrl} style={picture} />}
      {isNew ? (
        <IconButton.Close named="Trash" size="small" color="white" onClick={onWithdraw} sx={onPicture} />
      ) : (
        <Button
          variant="text"
          startIcon={<Icons.Image color="inherit" />}
          onClick={handleChoseFile}
          sx={{ mx: 5, my: 2, px: 0, '& > .MuiButton-startIcon': { ml: 0 } }}
        >
          {t('attachImage')}
        </Button>
      )}
      <ImageEditModal {...ModalProps} />
    </Box>
  );
}

const picture = { display: 'block', width: '100%', height: 281, objectFit: 'cover' } as const;

const onPicture = {
  position: 'absolute',
  top: 12,
  right: 12,
  '&, &:hover': { bgcolor: 'rgb(0 0 0 / 60%)' },
} as const;

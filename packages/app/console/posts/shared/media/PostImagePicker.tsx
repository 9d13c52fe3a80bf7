/*
 * Lets the artist attach up to ten pictures and shows them in a strip that scrolls sideways. Added
 * pictures are uploaded at once, with a loading frame at the end of the strip meanwhile, and reach
 * the parent only when the whole batch is done. The parent owns the list; additions and removals
 * are both sent as updater functions, so neither overwrites the other.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { horizontalScroll, IconButton, Icons, Image } from 'morvel-ui';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { useTranslator } from '~/locales/useTranslator';
import { FieldErrorText } from '../../../shell/FieldErrorText';
import { AttachmentHeading } from './AttachmentHeading';
import type { PostUpload, UploadedMedia } from './usePostUpload';

interface PostImagePickerProps {
  pictures: UploadedMedia[];
  /** Takes an updater function, as `setState` does: the artist may remove images while others are being uploaded. */
  onChange: (change: (pictures: UploadedMedia[]) => UploadedMedia[]) => void;
  upload: PostUpload;
  error?: { message?: string };
}

/**
 * Limits the picker, the add button and the resulting list alike.
 */
const mostPictures = 10;

export function PostImagePicker({ pictures, onChange, upload, error }: PostImagePickerProps) {
  const { t } = useTranslator('consolePostCreate');
  // The close buttons look alike, so each label gets the picture's number: the second one's ends
  // in 2.
  const { t: name } = useTranslator('iconButton');

  async function add() {
    // Only the free places are offered: with 8 pictures, 2 more can be chosen. The button is
    // disabled at 10, so this never asks for 0.
    const added = await upload.onDrop('image', mostPictures - pictures.length);
    // `current` is the list after the upload, not the one seen when it began. If 7 pictures were
    // there, 3 were added and one was removed meanwhile, the result is 6 + 3 = 9; building on
    // `pictures` would bring the removed one back. The slice holds the limit whatever the list has
    // become.
    if (added.length) onChange((current) => [...current, ...added].slice(0, mostPictures));
  }

  return (
    <div>
      <AttachmentHeading
        Icon={Icons.Image}
        title={t('imageUploaderTitle')}
        addButton={{ disabled: pictures.length >= mostPictures || upload.isSending, onClick: add }}
      />
      {(pictures.length > 0 || upload.isSending) && (
        <Box sx={strip}>
          {pictures.map(({ tmpPath, fileUrl }, index) => (
            <Box key={tmpPath} sx={frame}>
              <Image src={fileUrl} alt="" style={{ width: '100%', height: '100%', objectFit: 'contain' }} />
              <IconButton.Close
                size="small"
                bgcolor="grey.50"
                aria-label={`${name('Trash')} ${index + 1}`}
                onClick={() => onChange((current) => current.filter((picture) => picture.tmpPath !== tmpPath))}
                sx={{ position: 'absolute', top: 8, right: 8 }}
              />
              <Typography variant="caption" component="span" sx={badge}>
                {`${index + 1}/${pictures.length}`}
              </Typography>
            </Box>
          ))}
          {upload.isSending && (
            <Box sx={{ ...frame, display: 'grid', placeItems: 'center' }}>
              <LoadingImage />
            </Box>
          )}
        </Box>
      )}
      <FieldErrorText error={error} />
    </div>
  );
}

const strip = {
  ...horizontalScroll,
  display: 'flex',
  gap: 3,
} as const;

/**
 * Positioned, as the close button and the number are placed against its corners. Without
 * flexShrink 0 the frames would be squeezed into the strip's width instead of scrolling.
 */
const frame = {
  position: 'relative',
  flexShrink: 0,
  width: 280,
  height: 200,
  borderRadius: 1,
  overflow: 'hidden',
  bgcolor: 'grey.100',
} as const;

const badge = {
  position: 'absolute',
  right: 8,
  bottom: 8,
  px: 3,
  borderRadius: 4,
  bgcolor: 'rgb(0 0 0 / 60%)',
  color: 'white',
} as const;

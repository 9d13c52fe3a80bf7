/*
 * Lets the artist attach one video, either uploaded or linked. The plus button opens a menu with
 * the two ways: uploading goes straight to the file picker, while linking opens VideoUrlDialog,
 * which returns a video id. The parent holds the resulting film; the menu, the dialog and the
 * typed URL are state here. During an upload the progress frame takes the place of the film.
 */
import Box from '@mui/material/Box';
import LinearProgress from '@mui/material/LinearProgress';
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import { IconButton, Icons } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { EmbeddedVideo } from '~/core/media/EmbeddedVideo';
import { useCloseOnBack } from '~/core/router/useCloseOnBack';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { PostVideo } from '~/features/posts/shared/PostVideo';
import { useTranslator } from '~/locales/useTranslator';
import { FieldErrorText } from '../../../shell/FieldErrorText';
import { AttachmentHeading } from './AttachmentHeading';
import type { PostUpload, UploadedMedia } from './usePostUpload';
import { VideoUrlDialog } from './VideoUrlDialog';

/**
 * The two are told apart by the presence of videoId, so an uploaded film must never have that
 * property.
 */
type Film = UploadedMedia | { videoId: string };

interface PostVideoPickerProps {
  film: Film | null;
  onChange: (film: Film | null) => void;
  upload: PostUpload;
  error?: { message?: string };
}

/** The field for a post's video: an uploaded file, or a link to the video-sharing service. */
export function PostVideoPicker({ film, onChange, upload, error }: PostVideoPickerProps) {
  const { t } = useTranslator('consolePostCreate');
  // The button that the menu hangs from; it doubles as the open state, with null for closed.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [isLinking, setIsLinking] = useState(false);
  // Held here and not in the dialog, so that remove and stopLinking can clear it and a linked
  // film's URL is still there when the dialog opens again.
  const [url, setUrl] = useState('');
  const closeMenu = () => setAnchor(null);
  // The handler is passed only while the menu is open, so that going back is not caught at other
  // times.
  useCloseOnBack(anchor ? closeMenu : undefined);

  const [send] = useAsyncAction(async () => {
    closeMenu();
    const [sent] = await upload.onDrop('video');
    // Nothing uploaded means that the present film stays, be it a file or a link.
    if (sent) onChange(sent);
  });

  function link() {
    closeMenu();
    setIsLinking(true);
  }

  // The URL goes too, or the dialog would open with the link of a film that was removed.
  function remove() {
    onChange(null);
    setUrl('');
  }

  // The id is empty for text that isn't a video's URL, and the film then becomes null. An id such
  // as a_B-9 replaces whatever film there was, an uploaded file included.
  function add(videoId: string) {
    setIsLinking(false);
    onChange(videoId ? { videoId } : null);
  }

  function stopLinking() {
    setIsLinking(false);
    // Leaving the dialog without a choice drops the typed text, unless the present film is a link:
    // then the text stays for the next time.
    if (!film || !('videoId' in film)) setUrl('');
  }

  return (
    <div>
      <AttachmentHeading
        Icon={Icons.Video}
        title={t('attacheVideo')}
        addButton={{
          'aria-haspopup': 'menu',
          disabled: upload.isSending,
          onClick: ({ currentTarget }) => setAnchor(currentTarget),
        }}
      />
      <Menu open={!!anchor} anchorEl={anchor} onClose={closeMenu} slotProps={{ paper: { sx: { width: 200 } } }}>
        <MenuItem onClick={() => send()}>{t('uploadVideo')}</MenuItem>
        <MenuItem onClick={link}>{t('embedYoutubeVideo')}</MenuItem>
      </Menu>
      {upload.isSending ? (
        <Box sx={{ ...frame, display: 'grid', placeItems: 'center' }}>
          <LoadingImage />
          <LinearProgress
            variant="determinate"
            value={upload.progress}
            aria-label={t('uploadVideo')}
            sx={{ position: 'absolute', insetInline: 0, bottom: 0 }}
          />
        </Box>
      ) : (
        film && (
          <Box sx={frame}>
            {'videoId' in film ? (
              <EmbeddedVideo videoId={film.videoId} title={t('attacheVideo')} />
            ) : (
              <PostVideo key={film.fileUrl} uri={film.fileUrl} />
            )}
            <IconButton.Close
              named="Trash"
              size="small"
              bgcolor="grey.50"
              onClick={remove}
              sx={{ position: 'absolute', top: 8, right: 8 }}
            />
          </Box>
        )
      )}
      <FieldErrorText error={error} />
      <VideoUrlDialog open={isLinking} onClose={stopLinking} url={url} onChangeUrl={setUrl} onAdd={add} />
    </div>
  );
}

/**
 * Positioned for the remove button and the progress bar. The player gets the frame's own height,
 * since overflow is hidden and a taller one would be cut off.
 */
const frame = {
  position: 'relative',
  height: 168,
  borderRadius: 1,
  overflow: 'hidden',
  bgcolor: 'grey.100',
  '& video, & iframe': { height: 168 },
} as const;

import Box from '@mui/material/Box';
import { Button, TextInputField } from 'morvel-ui';
import { EmbeddedVideo } from '~/core/media/EmbeddedVideo';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleDialog } from '../../../shell/ConsoleDialog';
import { parseVideoUrl } from './parseVideoUrl';

interface VideoUrlDialogProps {
  open: boolean;
  /** Closes the dialog without a choice. */
  onClose: () => void;
  url: string;
  onChangeUrl: (url: string) => void;
  /** Called with an empty id when the URL isn't that of a video. */
  onAdd: (videoId: string) => void;
}

/** Asks for the URL of a video at the video-sharing service, and previews the video. */
export function VideoUrlDialog({ open, onClose, url, onChangeUrl, onAdd }: VideoUrlDialogProps) {
  const { t } = useTranslator('consolePostCreate');
  const videoId = parseVideoUrl(url);

  return (
    <ConsoleDialog
      open={open}
      onClose={onClose}
      back
      title={t('youtubeUrlFormTitle')}
      right={
        <Button variant="text" onClick={() => onAdd(videoId)} sx={{ minWidth: 0, px: 0, color: 'white' }}>
          {t('add')}
        </Button>
      }
    >
      <Box sx={{ px: 5, py: 6, '& iframe': { height: 168 } }}>
        <TextInputField
          name="videoUploader"
          t={t}
          multiline
          value={url}
          onChange={({ target }) => onChangeUrl(target.value)}
          titleProps={{ variant: 'h5', color: 'text.primary' }}
        />
        {videoId && <EmbeddedVideo videoId={videoId} title={t('attacheVideo')} />}
      </Box>
    </ConsoleDialog>
  );
}

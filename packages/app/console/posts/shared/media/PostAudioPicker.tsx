/*
 * Lets the artist attach one sound to a post. The file is uploaded as soon as it is chosen, and
 * the parent holds the result, which comes back in as `sound`. Progress and the sending state are
 * read from the shared `upload`.
 */
import { FileUploader } from 'morvel-ui';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useTranslator } from '~/locales/useTranslator';
import { FieldErrorText } from '../../../shell/FieldErrorText';
import type { PostUpload, UploadedMedia } from './usePostUpload';

interface PostAudioPickerProps {
  sound: UploadedMedia | null;
  onChange: (sound: UploadedMedia | null) => void;
  upload: PostUpload;
  error?: { message?: string };
}

export function PostAudioPicker({ sound, onChange, upload, error }: PostAudioPickerProps) {
  const { t } = useTranslator('consolePostCreate');
  const [choose] = useAsyncAction(async () => {
    // The list is empty if nothing was uploaded, as after a failed upload, and the present sound
    // then stays. The error has been shown by onDrop.
    const [chosen] = await upload.onDrop('sound');
    if (chosen) onChange(chosen);
  });
  return (
    <div>
      <FileUploader
        // The uploader only shows the first file that it is given, so another one needs a new uploader.
        key={sound?.tmpPath ?? 'empty'}
        variant="vertical"
        content={{ title: t('audioUploaderTitle') }}
        resource={sound && { resourceName: sound.name, imageUrl: sound.fileUrl }}
        t={t}
        sx={{ py: 0 }}
        fileUploadInfo={{
          type: 'audio',
          progress: upload.progress,
          isSending: upload.isSending,
          description: t('audioUploaderDescription'),
          onDrop: choose,
          // Clearing the sound also turns the key back to 'empty', which mounts a fresh uploader.
          onClose: () => onChange(null),
        }}
      />
      <FieldErrorText error={error} />
    </div>
  );
}

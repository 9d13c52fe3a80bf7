import Typography from '@mui/material/Typography';
import { balancedText, FileUploader } from 'morvel-ui';
import type { ComponentProps, ReactNode } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import type { FileKind } from './pickSlotFile';
import type { AttachedFile, FileUpload } from './useFileUpload';

interface FileSlotProps {
  title?: ReactNode;
  /** Shown below the title. */
  note?: ReactNode;
  description: string;
  /** Texts of the form. */
  t: ComponentProps<typeof FileUploader>['t'];
  kind: FileKind;
  /** Whether the file is shown as an image or by its name. */
  type: ComponentProps<typeof FileUploader>['fileUploadInfo']['type'];
  shape?: string;
  upload: FileUpload;
  /** The form sends the file's id, not its path. */
  isRegistered?: boolean;
  file: AttachedFile | null;
  onChange: (file: AttachedFile | null) => void;
  error?: { message?: string };
  disabled?: boolean;
}

/** A field for one file, which is uploaded as soon as it is chosen. */
export function FileSlot(props: FileSlotProps) {
  const { title, note, description, t, kind, type, shape, upload, isRegistered, file, onChange, error, disabled } = props;
  const [choose, choosing] = useAsyncAction(async () => {
    const chosen = await upload.onDrop(kind, isRegistered);
    if (chosen) onChange(chosen);
  });

  // All fields of a form share one upload, so `upload.isSending` alone doesn't say that this file is being sent.
  const isSending = choosing && upload.isSending;

  return (
    <>
      <FileUploader
        // The uploader only shows the first file that it is given, so another one needs a new uploader.
        key={file?.id ?? 'empty'}
        variant="vertical"
        content={{ title, contentNode: note }}
        resource={file}
        shape={shape}
        disabled={disabled}
        t={t}
        sx={{ py: 0 }}
        fileUploadInfo={{
          type,
          progress: isSending ? upload.progress : 0,
          isSending,
          description: <span style={{ display: 'block', whiteSpace: 'pre-line', ...balancedText }}>{description}</span>,
          onDrop: choose,
          onClose: () => onChange(null),
        }}
      />
      {error?.message && (
        <Typography variant="caption" component="p" role="alert" sx={{ pt: 2, textAlign: 'center', color: 'error.main' }}>
          {error.message}
        </Typography>
      )}
    </>
  );
}

import Typography from '@mui/material/Typography';
import type { ComponentProps, ReactNode } from 'react';
import { FileUploader } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import type { FileKind } from './pickSlotFile';
import type { AttachedFile, FileUpload } from './useFileUpload';

interface FileSlotProps {
  title?: ReactNode;
  /** Stands under the title. */
  note?: ReactNode;
  description: string;
  /** Texts of the form. */
  t: ComponentProps<typeof FileUploader>['t'];
  kind: FileKind;
  /** What is shown of it. */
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

/** A place for one file: it is sent as soon as it is chosen. */
export function FileSlot(props: FileSlotProps) {
  const { title, note, description, t, kind, type, shape, upload, isRegistered, file, onChange, error, disabled } = props;
  const [choose, choosing] = useOneAtATime(async () => {
    const chosen = await upload.onDrop(kind, isRegistered);
    if (chosen) onChange(chosen);
  });

  // A form's slots share one upload.
  const isSending = choosing && upload.isSending;

  return (
    <>
      <FileUploader
        // It keeps what it shows; the form may get another file behind its back.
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
          description: <span style={{ display: 'block', whiteSpace: 'pre-line', textWrap: 'balance' }}>{description}</span>,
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

import Typography from '@mui/material/Typography';
import type { ComponentProps, ReactNode } from 'react';
import { FileUploader } from 'morvel-ui';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useTranslator } from '~/locales/useTranslator';
import type { AttachedFile } from './itemForm';
import type { FileKind } from './pickItemResource';
import type { ItemFileUpload } from './useItemFileUpload';

interface FileSlotProps {
  title?: ReactNode;
  description: string;
  kind: FileKind;
  /** What is shown of it. */
  type: ComponentProps<typeof FileUploader>['fileUploadInfo']['type'];
  shape?: string;
  upload: ItemFileUpload;
  /** The form sends the file's id, not its path. */
  isRegistered?: boolean;
  file: AttachedFile | null;
  onChange: (file: AttachedFile | null) => void;
  error?: { message?: string };
}

/** A place for one file of an item: it is sent as soon as it is chosen. */
export function FileSlot(props: FileSlotProps) {
  const { title, description, kind, type, shape, upload, isRegistered, file, onChange, error } = props;
  const { t } = useTranslator('consoleItemCreate');
  const [choose] = useOneAtATime(async () => {
    const chosen = await upload.onDrop(kind, isRegistered);
    if (chosen) onChange(chosen);
  });

  return (
    <>
      <FileUploader
        // It keeps what it shows; the form may get another file behind its back.
        key={file?.id ?? 'empty'}
        variant="vertical"
        content={{ title }}
        resource={file}
        shape={shape}
        t={t}
        sx={{ py: 0 }}
        fileUploadInfo={{
          type,
          progress: upload.progress,
          description: <span style={{ whiteSpace: 'pre-line' }}>{description}</span>,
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

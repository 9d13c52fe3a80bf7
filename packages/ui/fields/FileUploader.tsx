import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { type ReactNode, useState } from 'react';
import { type Material, MaterialArea } from '../data-display/MaterialArea';
import { Dropzone } from '../inputs/dropzone/Dropzone';
import type { UploadKind } from '../inputs/dropzone/uploadKinds';
import type { Translate } from './fieldTypes';

interface FileUploaderProps {
  variant?: 'horizontal' | 'vertical';
  content: { title: ReactNode; contentNode?: ReactNode };
  fileUploadInfo: {
    type: UploadKind;
    /** In percent. */
    progress?: number;
    isSending?: boolean;
    description?: ReactNode;
    /** Lets the user pick and upload a file, and shows the error if that fails. */
    onDrop: () => Promise<Material | null | undefined | void>;
    onClose?: () => void;
  };
  /** The stored file. It is shown until the user chooses another one. */
  resource?: Material | null;
  sx?: SxProps<Theme>;
  shape?: string;
  error?: boolean;
  disabled?: boolean;
  t: Translate;
}

/** An upload area that becomes a preview once there is something to see. */
export function FileUploader(props: FileUploaderProps) {
  const { variant = 'horizontal', content, fileUploadInfo, resource, sx = [], shape, error = false, disabled, t } = props;
  const { type, progress, isSending, description, onDrop, onClose } = fileUploadInfo;
  const [shown, setShown] = useShownResource(resource);
  const size = previewSize(type, shape);

  async function upload() {
    // The screen has already shown the error.
    const uploaded = await onDrop().catch(() => undefined);
    if (uploaded) setShown(uploaded);
    return uploaded;
  }

  return (
    <Box sx={[{ py: 7 }, sx].flat()}>
      <Box
        sx={variant === 'vertical' ? { width: '100%', mb: 2 } : { display: 'flex', alignItems: 'center', mb: { xs: 2, md: 0 } }}
      >
        <Typography variant="h5" component="div" sx={{ color: disabled ? 'text.disabled' : 'text.primary' }}>
          {content.title}
        </Typography>
      </Box>
      <Stack sx={{ width: '100%' }}>
        <Box sx={{ mb: 2 }}>{content.contentNode}</Box>
        {shown ? (
          <MaterialArea
            type={type}
            resource={shown}
            disabled={disabled}
            sx={size}
            onClose={() => {
              onClose?.();
              setShown(undefined);
            }}
          />
        ) : (
          <Dropzone
            type={type}
            progress={progress}
            isSending={isSending}
            description={description}
            error={error}
            disabled={disabled}
            t={t}
            onDrop={upload}
            // So little padding that even the lowest box is no higher than its preview.
            dropzoneProps={{ sx: { width: size.width, minHeight: size.height, maxWidth: '100%', px: 4, py: 1 } }}
          />
        )}
      </Stack>
    </Box>
  );
}

/** Shows the record that the screen hands in, until the user removes it or chooses another file. */
function useShownResource(resource: Material | null | undefined) {
  const [shown, setShown] = useState<Material>();
  const [lastResource, setLastResource] = useState('');
  // Compared by content: the screen may pass a new object at every render, and a removed file must not come back.
  const current = resource ? `${resource.imageUrl} ${resource.resourceName}` : '';

  if (current !== lastResource) {
    setLastResource(current);
    if (!shown && resource) setShown(resource);
  }
  return [shown, setShown] as const;
}

function previewSize(type: UploadKind, shape?: string) {
  if (type !== 'image') return { width: 280, height: 180 };
  if (shape === 'square') return { width: 250, height: 250 };
  return shape === 'collection' ? { width: 280, height: 160 } : { width: 250, height: 400 };
}

import { lazy, Suspense } from 'react';
import { Button } from '../Button';
import { type DropzoneBaseProps, DropzoneBox } from './DropzoneBox';
import type { UploadKind } from './uploadKinds';

export interface DropzoneProps extends DropzoneBaseProps {
  /** Called with the first file that fits. Without `dropzone` it is called without one, and the caller opens a file picker. */
  onDrop: (file?: File) => Promise<unknown> | void;
  type: UploadKind;
  /** Takes files that are dropped on the box. */
  dropzone?: boolean;
}

// Most callers pick files themselves and never need the code for dropped ones.
const FileDropArea = lazy(() => import('./FileDropArea'));

export function Dropzone({ dropzone = false, ...props }: DropzoneProps) {
  const { onDrop, type: _, ...rest } = props;
  const box = (
    <DropzoneBox {...rest}>
      <Button type="button" variant="outlined" size="medium" disabled={rest.disabled} onClick={() => void onDrop()}>
        {rest.t('selectFile')}
      </Button>
    </DropzoneBox>
  );

  return dropzone ? (
    <Suspense fallback={<DropzoneBox {...rest}>{null}</DropzoneBox>}>
      <FileDropArea {...props} />
    </Suspense>
  ) : (
    box
  );
}

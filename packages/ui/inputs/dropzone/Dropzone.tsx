import { lazy, Suspense } from 'react';
import { Button } from '../Button';
import { DropzoneBox, type DropzoneLook } from './DropzoneBox';
import type { UploadKind } from './uploadKinds';

export interface DropzoneProps extends DropzoneLook {
  /** Called with the first file that fits. Without `dropzone` it is called without one, and the caller opens a file picker. */
  onDrop: (file?: File) => Promise<unknown> | void;
  type: UploadKind;
  /** Takes files that are dropped on the box. */
  dropzone?: boolean;
}

// Most callers pick files themselves and never need the code for dropped ones.
const FileDropArea = lazy(() => import('./FileDropArea'));

export function Dropzone({ dropzone = false, ...props }: DropzoneProps) {
  const { onDrop, type: _, ...look } = props;
  const box = (
    <DropzoneBox {...look}>
      <Button type="button" variant="outlined" size="medium" disabled={look.disabled} onClick={() => void onDrop()}>
        {look.t('selectFile')}
      </Button>
    </DropzoneBox>
  );

  return dropzone ? (
    <Suspense fallback={<DropzoneBox {...look}>{null}</DropzoneBox>}>
      <FileDropArea {...props} />
    </Suspense>
  ) : (
    box
  );
}

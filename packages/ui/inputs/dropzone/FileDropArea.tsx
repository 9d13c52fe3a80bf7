import type { ComponentProps } from 'react';
import { useDropzone } from 'react-dropzone';
import { Button } from '../Button';
import type { DropzoneProps } from './Dropzone';
import { DropzoneBox } from './DropzoneBox';
import { acceptMimeTypes, uploadFileMaxSize } from './uploadKinds';

/** A box that takes dropped files. All of it is a button that opens the file picker. */
export default function FileDropArea({ onDrop, type, ...rest }: DropzoneProps) {
  const { getRootProps, getInputProps } = useDropzone({
    accept: Object.fromEntries(acceptMimeTypes[type].map((mimeType) => [mimeType, []])),
    maxSize: uploadFileMaxSize[type],
    disabled: rest.disabled,
    onDropAccepted: async ([file]) => {
      await onDrop(file);
    },
  });

  return (
    <DropzoneBox {...rest} boxProps={getRootProps({ role: 'button', 'aria-disabled': rest.disabled })}>
      <Button component={ButtonFace} nativeButton={false} variant="outlined" disabled={rest.disabled}>
        {rest.t('selectFile')}
      </Button>
      <input {...getInputProps({ multiple: false, style: { display: 'none' } })} />
    </DropzoneBox>
  );
}

/** Only looks like a button: its clicks reach the box, and a button in a button would confuse screen readers. */
function ButtonFace({ role: _role, tabIndex: _tabIndex, ...rest }: ComponentProps<'span'>) {
  return <span {...rest} />;
}

import { useEffect, useState } from 'react';
import { leaveBackwards } from '../router/location';
import { useBackCloses } from '../router/useBackCloses';
import { ImageEditModal, type ImageEditModalProps } from './ImageEditModal';
import type { UploadResult } from './types';
import { usePickPhoto } from './usePickPhoto';
import { useTmpFileUpload } from './useTmpFileUpload';

interface ImageCropUpload {
  userId?: string;
  /** Told of the saved picture; the dialog closes once it has finished. */
  callback: (result: UploadResult) => unknown;
  /** Picture to begin with. */
  initialPath?: string;
}

/** A photo of the phone, cut to shape: `handleChoseFile()` begins, `filePathAfterCrop` is the preview. */
export function useImageCropUpload({ userId = '', callback, initialPath = '' }: ImageCropUpload) {
  const pickPhoto = usePickPhoto();
  const { upload } = useTmpFileUpload(userId);
  const [isPicking, setPicking] = useState(false);
  const [open, setOpen] = useState(false);
  const [src, setSrc] = useState('');
  const [filePathAfterCrop, setFilePathAfterCrop] = useState(initialPath);

  useEffect(() => setFilePathAfterCrop(initialPath), [initialPath]);
  // The address keeps the whole photo in memory.
  useEffect(() => () => URL.revokeObjectURL(src), [src]);

  // A browser lets Back close only what opens soon after a tap, and people take their time to choose. So the step back is there
  // from the tap on, and the crop takes it over. Until then Back leaves the page, as ever.
  useBackCloses(isPicking ? leaveBackwards : undefined);

  async function handleChoseFile() {
    setPicking(true);
    const photo = await pickPhoto();
    setPicking(false);
    if (!photo) return;
    setSrc(URL.createObjectURL(photo));
    setOpen(true);
  }

  const ModalProps: ImageEditModalProps = {
    open,
    src,
    onClose: () => setOpen(false),
    onUploadFile: (blob) => upload(blob),
    async onSave(result) {
      setFilePathAfterCrop(result.fileUrl);
      await callback(result);
      setOpen(false);
    },
  };

  return { ImageEditModal, ModalProps, handleChoseFile, handleRemoveFile: () => setFilePathAfterCrop(''), filePathAfterCrop };
}

import { useEffect, useState } from 'react';
import { ImageEditModal, type ImageEditModalProps } from './ImageEditModal';
import type { UploadResult } from './types';
import { usePickPhoto } from './usePickPhoto';
import { useTmpFileUpload } from './useTmpFileUpload';

interface ImageCropUpload {
  userId?: string;
  /** Called with the uploaded image; the dialog closes once it has finished. */
  callback: (result: UploadResult) => unknown;
  /** URL of the preview to begin with. */
  initialPath?: string;
}

/** Lets the user pick, crop and upload a photo: `handleChoseFile()` begins, `filePathAfterCrop` is the preview. */
export function useImageCropUpload({ userId = '', callback, initialPath = '' }: ImageCropUpload) {
  const pickPhoto = usePickPhoto();
  const { upload } = useTmpFileUpload(userId);
  const [open, setOpen] = useState(false);
  const [src, setSrc] = useState('');
  const [filePathAfterCrop, setFilePathAfterCrop] = useState(initialPath);

  useEffect(() => setFilePathAfterCrop(initialPath), [initialPath]);
  // An object URL keeps the whole photo in memory.
  useEffect(() => () => URL.revokeObjectURL(src), [src]);

  async function handleChoseFile() {
    const photo = await pickPhoto();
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

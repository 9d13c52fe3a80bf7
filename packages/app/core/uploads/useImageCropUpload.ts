import { useEffect, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useMessage } from '../messages/useMessage';
import { ImageEditModal, type ImageEditModalProps } from './ImageEditModal';
import { pickPhoto } from './pickPhoto';
import type { UploadResult } from './types';
import { useTmpFileUpload } from './useTmpFileUpload';

interface ImageCropUpload {
  userId?: string;
  /** Told of the saved picture; the dialog closes once it has finished. */
  callback: (result: UploadResult) => unknown;
  /** Picture to begin with. */
  initialPath?: string;
}

const { limit, mimeTypes } = EnvironmentConfig.upload;

/** A photo of the phone, cut to shape: `handleChoseFile()` begins, `filePathAfterCrop` is the preview. */
export function useImageCropUpload({ userId = '', callback, initialPath = '' }: ImageCropUpload) {
  const { t } = useTranslator();
  const { showError } = useMessage();
  const { upload } = useTmpFileUpload(userId);
  const [open, setOpen] = useState(false);
  const [src, setSrc] = useState('');
  const [filePathAfterCrop, setFilePathAfterCrop] = useState(initialPath);

  useEffect(() => setFilePathAfterCrop(initialPath), [initialPath]);
  // The address keeps the whole photo in memory.
  useEffect(() => () => URL.revokeObjectURL(src), [src]);

  async function handleChoseFile() {
    try {
      const photo = await pickPhoto(mimeTypes.image);
      if (photo.size > limit.image) throw new Error('uploadErrorMaximumSize');
      setSrc(URL.createObjectURL(photo));
      setOpen(true);
    } catch (error) {
      const { message } = error as Partial<Error>;
      const isKnown = message === 'uploadErrorMaximumSize' || message === 'uploadErrorImageOnly';
      showError(isKnown ? new Error(t(message)) : error);
    }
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

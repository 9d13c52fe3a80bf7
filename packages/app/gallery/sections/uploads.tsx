/*
 * Tries the two upload paths: a photo that is cropped before it is sent, and files that are sent
 * as picked. Both tie the upload to the current user's uid and receive a result with a temporary
 * path. The first shows the cropped picture, the second the progress and then the list of paths.
 */
import Typography from '@mui/material/Typography';
import { Button, Image } from 'morvel-ui';
import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { pickMediaFile } from '~/core/uploads/pickFile';
import { pickPhotos } from '~/core/uploads/pickPhoto';
import type { UploadResult } from '~/core/uploads/types';
import { useImageCropUpload } from '~/core/uploads/useImageCropUpload';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { localize } from '../texts';

/**
 * Read once at load; the image types limit what the photo picker is asked for.
 */
const { mimeTypes } = EnvironmentConfig.upload;

function CropUpload() {
  const { user } = useCurrentUser();
  const [saved, setSaved] = useState<UploadResult>();
  // The hook owns the file and the modal's state. The preview comes from its cropped path, while
  // the callback's result only supplies the alt text, so the picture does not depend on saved.
  const photo = useImageCropUpload({ userId: user?.uid, callback: setSaved });
  return (
    <>
      <Button onClick={photo.handleChoseFile}>{localize('写真を選ぶ', 'Choose a photo')}</Button>
      <Button variant="outlined" onClick={photo.handleRemoveFile}>
        {localize('外す', 'Remove')}
      </Button>
      {photo.filePathAfterCrop && <Image src={photo.filePathAfterCrop} alt={saved?.tmpPath} width={188} height={141} />}
      <photo.ImageEditModal {...photo.ModalProps} />
    </>
  );
}

function FileUpload() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { upload, uploading, progress } = useTmpFileUpload(user?.uid);
  const [sent, setSent] = useState<string[]>([]);

  // Uploads may finish close together, so each one appends to the latest list instead of a
  // captured copy that would drop paths.
  const add = ({ tmpPath }: UploadResult) => setSent((paths) => [...paths, tmpPath]);
  // Photos upload in parallel and are listed in the order they finish. If one of three fails, the
  // error is shown at once, yet the other two carry on and still add their paths.
  const sendPhotos = async () => {
    const photos = await pickPhotos(mimeTypes.image, 10);
    await Promise.all(photos.map(async (photo) => add(await upload(photo, true))));
  };
  // Picking, uploading and adding run in turn, so a rejected pick or upload adds nothing and
  // reaches showError.
  const sendSound = async () => add(await upload(await pickMediaFile('audio'), true));

  // Progress takes the place of the list while an upload runs: 41.6 reads as 42 %.
  return (
    <>
      <Button onClick={() => sendPhotos().catch(showError)}>{localize('写真を送る', 'Send photos')}</Button>
      <Button onClick={() => sendSound().catch(showError)}>{localize('音声を送る', 'Send a sound')}</Button>
      <Typography component="output">{uploading ? `${Math.round(progress)} %` : sent.join(', ')}</Typography>
    </>
  );
}

export function Section() {
  return (
    <InApp>
      <Example title="useImageCropUpload, ImageEditModal">
        <CropUpload />
      </Example>
      <Example title="useTmpFileUpload, pickPhotos, pickMediaFile">
        <FileUpload />
      </Example>
    </InApp>
  );
}

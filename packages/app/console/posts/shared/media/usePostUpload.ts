import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { captureError } from '~/core/device/captureError';
import { useMessage } from '~/core/messages/useMessage';
import type { UploadResult } from '~/core/uploads/types';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { useTranslator } from '~/locales/useTranslator';
import { type MediaKind, pickPostFiles } from './pickPostFiles';

export interface UploadedMedia extends UploadResult {
  name: string;
}

/** Lets the artist choose what a post shows or plays, and sends it at once. `isSending` lasts until all of it has arrived. */
export function usePostUpload() {
  const { t, i18n } = useTranslator();
  const { showError } = useMessage();
  const { user } = useCurrentUser();
  const { upload, progress } = useTmpFileUpload(user?.uid);
  const [isSending, setIsSending] = useState(false);

  async function send(file: File): Promise<UploadedMedia[]> {
    try {
      return [{ ...(await upload(file)), name: file.name }];
    } catch (error) {
      captureError(error, 'usePostUpload');
      showError(t('interruptedUpload'));
      return [];
    }
  }

  /** In the order in which they were chosen; what failed has been told. */
  async function onDrop(kind: MediaKind, most?: number): Promise<UploadedMedia[]> {
    const tell = (reason: string) => showError(i18n.t([reason, 'interruptedUpload']));
    try {
      const { files, faults } = await pickPostFiles(kind, most);
      faults.forEach(tell);
      setIsSending(true);
      return (await Promise.all(files.map(send))).flat();
    } catch (error) {
      tell((error as Error).message);
      return [];
    } finally {
      setIsSending(false);
    }
  }

  return { onDrop, progress, isSending };
}

export type PostUpload = ReturnType<typeof usePostUpload>;

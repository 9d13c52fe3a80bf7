import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import type { UploadResult } from '~/core/uploads/types';
import { useChosenFile } from '~/core/uploads/useChosenFile';
import { useTmpFileUpload } from '~/core/uploads/useTmpFileUpload';
import { useTranslator } from '~/locales/useTranslator';
import { type MediaKind, pickPostFiles } from './pickPostFiles';

export interface UploadedMedia extends UploadResult {
  name: string;
}

/** Lets the artist choose the files of a post, and uploads them at once. `isSending` is true until all are uploaded. */
export function usePostUpload() {
  const { t, i18n } = useTranslator();
  const { showError } = useMessage();
  const { user } = useCurrentUser();
  const { upload, progress } = useTmpFileUpload(user?.uid);
  const showErrorText = (reason: string) => showError(i18n.t([reason, 'interruptedUpload']));
  function onSendError(error: unknown) {
    captureError(error, 'usePostUpload');
    showError(t('interruptedUpload'));
  }
  const { chooseFile, sending } = useChosenFile({ onPickError: (error) => showErrorText((error as Error).message), onSendError });

  async function pick(kind: MediaKind, most?: number) {
    const { files, faults } = await pickPostFiles(kind, most);
    faults.forEach(showErrorText);
    return files;
  }

  /** Never rejects: a file that fails must not stop the others. */
  async function send(file: File): Promise<UploadedMedia[]> {
    try {
      return [{ ...(await upload(file)), name: file.name }];
    } catch (error) {
      onSendError(error);
      return [];
    }
  }

  /** Resolves to the uploaded files, in the order in which they were chosen. Errors have been shown by then. */
  async function onDrop(kind: MediaKind, most?: number): Promise<UploadedMedia[]> {
    const sent = await chooseFile(
      () => pick(kind, most),
      (files) => Promise.all(files.map(send)),
      { isVideo: kind === 'video' },
    );
    return sent?.flat() ?? [];
  }

  return { onDrop, progress, isSending: sending.length > 0 };
}

export type PostUpload = ReturnType<typeof usePostUpload>;

import { useState } from 'react';
import { captureError } from '~/core/device/captureError';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { type FileKind, pickSlotFile } from './pickSlotFile';

export type UploadTexts = 'consoleItemCreate' | 'consoleCollectionCreate' | 'consoleMissionCreate' | 'consoleCampaignDetail';

/**
 * Lets the artist choose a file and hands it to `send`. Failures are told in the words of the form's `texts`, or the
 * common ones. `sending` names the slots whose files are still on their way.
 */
export function usePickedFile(texts: UploadTexts, { tellsCancel = false } = {}) {
  const { t, i18n } = useTranslator();
  const { showError } = useMessage();
  const [sending, setSending] = useState<readonly string[]>([]);

  async function pick<Sent>(kind: FileKind, send: (file: File) => Promise<Sent>, slot: string = kind) {
    let file: File | undefined;
    try {
      file = await pickSlotFile(kind);
      if (!file && tellsCancel) showError(t('interruptedUpload'));
    } catch (error) {
      showError(i18n.t([(error as Error).message, 'interruptedUpload'], {}, texts));
    }
    if (!file) return undefined;

    setSending((slots) => [...slots, slot]);
    try {
      return await send(file);
    } catch (error) {
      captureError(error, 'usePickedFile');
      showError(t('interruptedUpload'));
      return undefined;
    } finally {
      setSending((slots) => slots.toSpliced(slots.indexOf(slot), 1));
    }
  }

  return { pick, sending };
}

import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { useChosenFile } from '~/core/uploads/useChosenFile';
import { useTranslator } from '~/locales/useTranslator';
import { type FileKind, pickSlotFile } from './pickSlotFile';

export type UploadTexts = 'consoleItemCreate' | 'consoleCollectionCreate' | 'consoleMissionCreate' | 'consoleCampaignDetail';

/**
 * Lets the artist choose a file for a slot of a form and hands it to `send`. Errors are shown with the form's own `texts`, or
 * the common ones. `sending` names the slots whose files are still being uploaded.
 */
export function usePickedFile(texts: UploadTexts, { showsCancelMessage = false } = {}) {
  const { t, i18n } = useTranslator();
  const { showError } = useMessage();
  const { chooseFile, sending } = useChosenFile({
    onPickError: (error) => showError(i18n.t([(error as Error).message, 'interruptedUpload'], {}, texts)),
    onSendError(error) {
      captureError(error, 'usePickedFile');
      showError(t('interruptedUpload'));
    },
  });

  async function pickFor(kind: FileKind) {
    const file = await pickSlotFile(kind);
    if (!file && showsCancelMessage) showError(t('interruptedUpload'));
    return file;
  }

  const pick = <Sent>(kind: FileKind, send: (file: File) => Promise<Sent>, slot: string = kind) =>
    chooseFile(() => pickFor(kind), send, { name: slot, isVideo: kind === 'video' });
  return { pick, sending };
}

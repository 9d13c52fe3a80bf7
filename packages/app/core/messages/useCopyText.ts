import { useTranslator } from '~/locales/useTranslator';
import { useMessage } from './useMessage';

/** Returns a function that copies a text to the clipboard, and then shows `successText`. */
export function useCopyText() {
  const { t } = useTranslator();
  const { showError, showMessage } = useMessage();
  return async function copyText(text: string, successText: string) {
    try {
      await navigator.clipboard.writeText(text);
      showMessage(successText, 'success');
    } catch {
      showError(t('error'));
    }
  };
}

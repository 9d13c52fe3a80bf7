import { useTranslator } from '~/locales/useTranslator';
import { useMessage } from './useMessage';

/** Puts a text into the clipboard, and says so in the given words. */
export function useCopyText() {
  const { t } = useTranslator();
  const { showError, showMessage } = useMessage();
  return async function copyText(text: string, done: string) {
    try {
      await navigator.clipboard.writeText(text);
      showMessage(done, 'success');
    } catch {
      showError(t('error'));
    }
  };
}

import { i18n } from '~/locales/i18n';
import type { MessageApi } from './MessageContext';

interface MessageRef {
  /** For code outside components; null until `MessageProvider` is there. */
  current: MessageApi | null;
  /**
   * The text of an error. `useMessage.ts` replaces it: the texts for all errors load with the first screen that uses them, as
   * they are a burden for the welcome page, which needs none.
   */
  errorText: (error: unknown, values?: Record<string, unknown>) => string;
}

export const messageRef: MessageRef = { current: null, errorText: () => i18n.t('error') };

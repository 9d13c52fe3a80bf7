import { useState } from 'react';
import { changeLanguage } from '~/core/language/language';
import { useMessage } from '~/core/messages/useMessage';
import { setLang } from '~/core/storage/deviceStorage';
import { toLocaleCode } from '~/locales/languages';
import { useTranslator } from '~/locales/useTranslator';

/** The radio buttons show the language on screen, or the chosen one while it is being loaded. */
export function useLanguageSetting() {
  const { i18n } = useTranslator();
  const { showError } = useMessage();
  const [chosen, setChosen] = useState<string | null>(null);
  const shown = toLocaleCode(i18n.language);

  async function onChangeLanguage(locale: string) {
    setChosen(locale);
    try {
      await setLang(locale);
      await changeLanguage(locale);
    } catch (error) {
      showError(error);
      // Both back to the old language, or the next start would open in the one that failed.
      await Promise.allSettled([setLang(shown), changeLanguage(shown)]);
    } finally {
      setChosen(null);
    }
  }

  return { state: { language: chosen ?? shown }, actions: { onChangeLanguage } };
}

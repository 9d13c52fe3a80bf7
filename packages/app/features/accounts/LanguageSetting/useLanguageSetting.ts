import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { changeLanguage } from '~/core/start/language';
import { setLang } from '~/core/storage/deviceStorage';
import { toLocaleCode } from '~/locales/toLocaleCode';
import { useTranslator } from '~/locales/useTranslator';

/** The radio shows what is on the screen, and the choice only while it is being carried out. */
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
      // The next start must not bring what failed now.
      await Promise.allSettled([setLang(shown), changeLanguage(shown)]);
    } finally {
      setChosen(null);
    }
  }

  return { state: { language: chosen ?? shown }, actions: { onChangeLanguage } };
}

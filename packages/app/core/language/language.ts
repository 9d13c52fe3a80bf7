import { i18n, toLanguage } from '~/locales/i18n';
import { getLang } from '../storage/deviceStorage';
import { setDateLocale } from './dateLocale';

/** Switches texts, dates and the page itself to the language of a locale such as "en-US". */
export async function changeLanguage(locale: string) {
  const language = toLanguage(locale);
  document.documentElement.lang = language;
  setDateLocale(language);
  // Apollo's cache holds texts such as "3 minutes ago".
  window.dispatchEvent(new Event('languagechange'));
  // Last, since it renders every screen again, dates included.
  await i18n.changeLanguage(language);
}

/** To be awaited before the first render, or the page would be in Japanese for a moment. */
export async function applyStoredLanguage() {
  const locale = await getLang().catch(() => null);
  if (locale) await changeLanguage(locale);
}

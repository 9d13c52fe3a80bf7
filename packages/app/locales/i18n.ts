import { createInstance, type Resource } from 'i18next';
import type { AppManifest } from '../core/config/AppManifest';
import enCommon from './en/common.json';
import jaCommon from './ja/common.json';
import type { Language } from './languages';

/** The texts of a namespace. Groups can be nested, and a key may contain dots. */
interface TextTable {
  [key: string]: string | TextTable;
}

type Values = Record<string, unknown>;

const i18next = createInstance();

/** The tenant's own texts. Replaced by the build (vite.config.ts). */
declare const __TEXTS__: AppManifest['texts'];
const texts = __TEXTS__;

const resources: Resource = {
  ja: { common: { ...jaCommon, ...texts.ja } },
  en: { common: { ...enCommon, ...texts.en } },
} satisfies Record<Language, object>;

/** The language of a locale such as "en-US"; Japanese when there are no texts in it. */
export const toLanguage = (locale: string) =>
  (Object.keys(resources) as Language[]).find((language) => locale.startsWith(language)) ?? 'ja';

/** A wrapper of i18next. Components get it from `useTranslator`, so that they render again when the language changes. */
export const i18n = {
  get language() {
    return i18next.language as Language;
  },

  async changeLanguage(next: Language) {
    await i18next.changeLanguage(next);
  },

  /**
   * Returns the text of a key, or of the first of several keys that exists; if none does, the last key itself.
   * The namespace is the key's prefix ("wallet:title"), else `ns`, else `namespace`. A string as `values` is the default text.
   */
  t(keys: string | readonly string[], values: string | Values = {}, namespace = 'common'): string {
    const options = typeof values === 'string' ? { defaultValue: values } : values;
    // i18next looks up nested texts in `ns`, so it must be the namespace in the key's prefix.
    const [named] = typeof keys === 'string' && keys.includes(':') ? keys.split(':') : [namespace];
    const ns = i18next.hasResourceBundle('ja', named) ? named : namespace;
    return i18next.t(keys as string | string[], { ns, ...options }) as string;
  },
};

export function onLanguageChange(listener: () => void) {
  i18next.on('languageChanged', listener);
  return () => i18next.off('languageChanged', listener);
}

/** Registers a table. It loads with the first bundle that uses it, before or after `initI18n`; see `useTranslator`. */
export function addTextTable(namespace: string, tables: Partial<Record<Language, TextTable>>) {
  for (const [language, table] of Object.entries(tables)) {
    if (i18next.isInitialized)
      i18next.addResourceBundle(language, namespace, table, false, true, { silent: true, skipCopy: true });
    else resources[language] = { ...resources[language], [namespace]: table };
  }
}

/** Sets the language before it returns its promise: the next step at start-up reads it. */
export async function initI18n() {
  const ready = i18next.init({
    initAsync: false,
    lng: 'ja',
    fallbackLng: 'ja',
    resources,
    defaultNS: 'common',
    fallbackNS: 'common',
    returnObjects: true,
    // Turns off i18next's plural rules: callers choose the text.
    pluralSeparator: '\u0000',
    interpolation: {
      // React escapes what it renders; a second time would show "AC&#x2F;DC".
      escapeValue: false,
    },
    // An undefined value leaves its placeholder empty. One that isn't passed at all shows it, as a mistake to fix.
    missingInterpolationHandler: (_text, [placeholder, name], values) =>
      name.replace(/^-/, '').trim() in values ? '' : placeholder,
    // Form fields derive their keys from their names, which types can't check. The browser tests fail on this error.
    saveMissing: true,
    missingKeyHandler: (_languages, namespace, key, shown) => shown === key && console.error(`Missing text: ${namespace}:${key}`),
  });
  i18next.services.formatter?.add('uppercase', (value) => String(value ?? '').toUpperCase());
  i18next.services.formatter?.add('lowercase', (value) => String(value ?? '').toLowerCase());
  await ready;
}

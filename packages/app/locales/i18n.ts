import { createInstance, type Resource } from 'i18next';
import type { AppManifest } from '../core/config/AppManifest';
import enCommon from './en/common.json';
import jaCommon from './ja/common.json';
import type { Language } from './languages';

/** Groups nest; a key may hold dots itself. */
export interface TextTable {
  [key: string]: string | TextTable;
}

type Values = Record<string, unknown>;

const library = createInstance();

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

/** The translator. Components take it from `useTranslator`, so that they follow a change of the language. */
export const i18n = {
  get language() {
    return library.language as Language;
  },

  async changeLanguage(next: Language) {
    await library.changeLanguage(next);
  },

  /**
   * The text of a key, or of the first of several that exists; the last key itself when none does.
   * The namespace stands before a colon, or is `ns`, or the given one. A text in place of the values is the last resort.
   */
  t(keys: string | readonly string[], values: string | Values = {}, namespace = 'common'): string {
    const options = typeof values === 'string' ? { defaultValue: values } : values;
    // Nested texts are looked for where `ns` says, so it must be the namespace that the key itself names.
    const [named] = typeof keys === 'string' && keys.includes(':') ? keys.split(':') : [namespace];
    const ns = library.hasResourceBundle('ja', named) ? named : namespace;
    return library.t(keys as string | string[], { ns, ...options }) as string;
  },
};

export function onLanguageChange(listener: () => void) {
  library.on('languageChanged', listener);
  return () => library.off('languageChanged', listener);
}

/** Tables come with the bundles that use them, before or after the start; `useTranslator.ts` tells how. */
export function addTextTable(namespace: string, tables: Partial<Record<Language, TextTable>>) {
  for (const [language, table] of Object.entries(tables)) {
    if (library.isInitialized)
      library.addResourceBundle(language, namespace, table, false, true, { silent: true, skipCopy: true });
    else resources[language] = { ...resources[language], [namespace]: table };
  }
}

/** Done when it returns, not only when its promise settles: the next step of the start reads the language. */
export async function initI18n() {
  const ready = library.init({
    initAsync: false,
    lng: 'ja',
    fallbackLng: 'ja',
    resources,
    defaultNS: 'common',
    fallbackNS: 'common',
    returnObjects: true,
    // Texts are picked by the caller, never by the library's plural rules.
    pluralSeparator: '\u0000',
    interpolation: {
      // React escapes what it draws; a second time would show "AC&#x2F;DC".
      escapeValue: false,
    },
    // A value that isn't there leaves its place empty; only one that nobody gives at all shows, so that it is found.
    missingInterpolationHandler: (_text, [placeholder, name], values) =>
      name.replace(/^-/, '').trim() in values ? '' : placeholder,
    // Fields derive their texts from their names, so no type can miss one. The journeys fail on this line.
    saveMissing: true,
    missingKeyHandler: (_languages, namespace, key, shown) => shown === key && console.error(`Missing text: ${namespace}:${key}`),
  });
  library.services.formatter?.add('uppercase', (value) => String(value ?? '').toUpperCase());
  library.services.formatter?.add('lowercase', (value) => String(value ?? '').toLowerCase());
  await ready;
}

import { createInstance, type Resource, type ResourceKey } from 'i18next';
import enCommon from './en/common.json';
import jaCommon from './ja/common.json';
import enTenant from './tenant/en.json';
import jaTenant from './tenant/ja.json';

/** The translator. Components take it from `useTranslator`, so that they follow a change of the language. */
export const i18n = createInstance();

const resources: Resource = {
  ja: { common: { ...jaCommon, ...jaTenant } },
  en: { common: { ...enCommon, ...enTenant } },
};

/** Tables come with the bundles that use them, before or after the start; `useTranslator.ts` tells how. */
export function addTextTable(namespace: string, ja: ResourceKey, en?: ResourceKey) {
  for (const [language, table] of Object.entries({ ja, en })) {
    if (!table) continue;
    if (i18n.isInitialized) i18n.addResourceBundle(language, namespace, table, false, true, { silent: true, skipCopy: true });
    else resources[language][namespace] = table;
  }
}

/** Done when it returns, not only when its promise settles: the next step of the start reads the language. */
export async function initI18n() {
  const ready = i18n.init({
    initAsync: false,
    lng: 'ja',
    fallbackLng: 'ja',
    resources,
    defaultNS: 'common',
    fallbackNS: 'common',
    returnObjects: true,
    // React escapes what it draws; a second time would show "AC&#x2F;DC".
    interpolation: { escapeValue: false },
  });
  i18n.services.formatter?.add('uppercase', (value) => String(value ?? '').toUpperCase());
  i18n.services.formatter?.add('lowercase', (value) => String(value ?? '').toLowerCase());
  await ready;
}

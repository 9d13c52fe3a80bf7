import enCommon from './en/common.json';
import jaCommon from './ja/common.json';
import enTenant from './tenant/en.json';
import jaTenant from './tenant/ja.json';

/** Groups nest; a key may hold dots itself. */
export interface TextTable {
  [key: string]: string | TextTable;
}

type Language = 'ja' | 'en';
type Values = Record<string, unknown>;

const tables: Record<Language, Record<string, TextTable>> = {
  ja: { common: { ...jaCommon, ...jaTenant } },
  en: { common: { ...enCommon, ...enTenant } },
};

const listeners = new Set<() => void>();
let language: Language = 'ja';

/**
 * The translator. Components take it from `useTranslator`, so that they follow a change of the language.
 * It is part of every first load: the 90 lines of this file do what these texts need, a library would weigh 13 KB.
 */
export const i18n = {
  get language() {
    return language;
  },

  /** "ja" or "en". */
  async changeLanguage(next: string) {
    language = next === 'en' ? 'en' : 'ja';
    listeners.forEach((listener) => listener());
  },

  /**
   * The text of a key, or of the first of several that exists; the last key itself when none does.
   * The namespace stands before a colon, or is `ns`, or the given one. A text in place of the values is the last resort.
   */
  t(keys: string | readonly string[], values: string | Values = {}, namespace = 'common'): string {
    const list = typeof keys === 'string' ? [keys] : keys;
    const given = typeof values === 'string' ? {} : values;
    for (const key of list) {
      const text = lookUp(key, String(given.ns ?? namespace), given);
      if (text !== undefined) return text as string;
    }
    return typeof values === 'string' ? values : withoutNamespace(list.at(-1) ?? '');
  },
};

export function onLanguageChange(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Tables come with the bundles that use them; `useTranslator.ts` tells how. */
export function addTextTable(namespace: string, ja: TextTable, en?: TextTable) {
  tables.ja[namespace] = ja;
  if (en) tables.en[namespace] = en;
}

/** Every start begins in Japanese; the reader's own choice follows right after. */
export async function initI18n() {
  await i18n.changeLanguage('ja');
}

const isNamespace = (name: string) => Object.hasOwn(tables.ja, name);

function splitNamespace(key: string): [namespace: string | null, key: string] {
  const colon = key.indexOf(':');
  const namespace = key.slice(0, Math.max(colon, 0));
  return isNamespace(namespace) ? [namespace, key.slice(colon + 1)] : [null, key];
}

const withoutNamespace = (key: string) => splitNamespace(key)[1];

/** A namespace is asked in both languages before `common` is. */
function lookUp(fullKey: string, outerNamespace: string, values: Values): string | TextTable | undefined {
  const [ownNamespace, key] = splitNamespace(fullKey);
  const namespace = ownNamespace ?? outerNamespace;
  for (const name of [namespace, 'common']) {
    for (const table of [tables[language][name], tables.ja[name]]) {
      const found = table && find(table, key);
      if (found !== undefined) return typeof found === 'string' ? fill(found, namespace, values) : found;
    }
  }
}

function find(table: TextTable, key: string): string | TextTable | undefined {
  if (Object.hasOwn(table, key)) return table[key];
  for (let dot = key.indexOf('.'); dot !== -1; dot = key.indexOf('.', dot + 1)) {
    const name = key.slice(0, dot);
    const group = Object.hasOwn(table, name) ? table[name] : undefined;
    const found = typeof group === 'object' ? find(group, key.slice(dot + 1)) : undefined;
    if (found !== undefined) return found;
  }
}

const formats: Record<string, (text: string) => string> = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
};

/** In one pass, so that what a fan typed is never read as a placeholder. React escapes markup when it draws the text. */
function fill(text: string, namespace: string, values: Values) {
  return text.replace(/\{\{-?\s*(\w+)\s*\}\}|\$t\(([^()]+)\)/g, (asWritten, name?: string, nested?: string) => {
    if (name) return name in values ? String(values[name] ?? '') : asWritten;
    const [key = '', format = ''] = (nested ?? '').split(',').map((part) => part.trim());
    const inner = String(lookUp(key, namespace, values) ?? withoutNamespace(key));
    return formats[format]?.(inner) ?? inner;
  });
}

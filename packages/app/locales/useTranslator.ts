import { useMemo, useSyncExternalStore } from 'react';
import { i18n, onLanguageChange } from './i18n';
import type { Namespace, Translate } from './TextTables';

/**
 * Texts of one namespace in the user's language: `const { t } = useTranslator('gachaDetail')`.
 *
 * Nothing else is needed to use a table. The build (scripts/textTables.ts) reads the names that a module gives to
 * `useTranslator` or as `{ ns: '…' }` and puts these tables into the same bundle, so they are there before its first
 * render and nobody loads the texts of a screen that wasn't opened. It reads names as they stand in the source:
 * write them out, never compose them.
 */
export function useTranslator<Name extends Namespace = 'common'>(namespace?: Name | readonly [Name, ...Namespace[]]) {
  const language = useSyncExternalStore(onLanguageChange, () => i18n.language);
  const name = typeof namespace === 'object' ? namespace[0] : (namespace ?? 'common');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function for a new language, so that memoised views are drawn again
  const t = useMemo(
    () => ((keys: string, values?: Record<string, unknown>) => i18n.t(keys, values, name)) as Translate<Name>,
    [language, name],
  );
  return { t, i18n };
}

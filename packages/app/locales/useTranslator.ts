import { useMemo, useSyncExternalStore } from 'react';
import { i18n, onLanguageChange } from './i18n';
import type { Namespace, Translate } from './TextTables';

/**
 * Texts of one namespace in the user's language: `const { t } = useTranslator('gachaDetail')`.
 *
 * Always write namespaces as literals. The build (scripts/textTables.ts) finds those that a module passes to `useTranslator` or
 * as `{ ns: '…' }`, and bundles their tables with the module. So they need no import, are there before its first render, and no
 * screen loads the texts of another.
 */
export function useTranslator<Name extends Namespace = 'common'>(namespace?: Name | readonly [Name, ...Namespace[]]) {
  const language = useSyncExternalStore(onLanguageChange, () => i18n.language);
  const name = typeof namespace === 'object' ? namespace[0] : (namespace ?? 'common');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function for a new language, so that memoised views render again
  const t = useMemo(
    () => ((keys: string, values?: Record<string, unknown>) => i18n.t(keys, values, name)) as Translate<Name>,
    [language, name],
  );
  return { t, i18n };
}

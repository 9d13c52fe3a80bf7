import { useCallback, useMemo, useSyncExternalStore } from 'react';
import { i18n } from './i18n';
import type { Namespace, Translate } from './TextTables';

function subscribe(onChange: () => void) {
  i18n.on('languageChanged', onChange);
  return () => i18n.off('languageChanged', onChange);
}

/**
 * Texts of one namespace in the user's language: `const { t } = useTranslator('gachaDetail')`.
 *
 * Nothing else is needed to use a table. The build (scripts/textTables.ts) reads the names that a module gives to
 * `useTranslator` or as `{ ns: '…' }` and puts these tables into the same bundle, so they are there before its first
 * render and nobody loads the texts of a screen that wasn't opened. It reads names as they stand in the source:
 * write them out, never compose them.
 */
export function useTranslator<Name extends Namespace = 'common'>(namespace?: Name | readonly [Name, ...Namespace[]]) {
  const language = useSyncExternalStore(subscribe, useCallback(() => i18n.language, []));
  const name = typeof namespace === 'object' ? namespace[0] : (namespace ?? 'common');
  const t = useMemo(() => i18n.getFixedT(language, name) as unknown as Translate<Name>, [language, name]);
  return { t, i18n };
}

/*
 * Connects the language hook to its template: `state.language` is the selected locale, and
 * `onChangeLanguage` carries out a new choice.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { LanguageSettingTemplate } from './LanguageSettingTemplate';
import { useLanguageSetting } from './useLanguageSetting';

const useContainer = createContainerHook(useLanguageSetting);

export function LanguageSettingContainer() {
  const { state, actions } = useContainer();
  return <LanguageSettingTemplate state={state} {...actions} />;
}

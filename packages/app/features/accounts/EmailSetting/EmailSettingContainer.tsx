/*
 * Connects the email setting hook to its template, whose props must be named like the hook's
 * actions.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { EmailSettingTemplate } from './EmailSettingTemplate';
import { useEmailSetting } from './useEmailSetting';

const useContainer = createContainerHook(useEmailSetting);

export function EmailSettingContainer() {
  const { state, actions } = useContainer();
  return <EmailSettingTemplate state={state} {...actions} />;
}

/*
 * Runs usePasswordSetting through the container hook and feeds the result to
 * PasswordSettingTemplate, which is shared with other code.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PasswordSettingTemplate } from '../shared/PasswordSettingTemplate';
import { usePasswordSetting } from './usePasswordSetting';

const useContainer = createContainerHook(usePasswordSetting);

export function PasswordSettingContainer() {
  const { state, actions } = useContainer();
  return <PasswordSettingTemplate state={state} {...actions} />;
}

/*
 * Joins useSetting to SettingTemplate: state goes down as one prop, while the actions are spread
 * into separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { SettingTemplate } from './SettingTemplate';
import { useSetting } from './useSetting';

const useContainer = createContainerHook(useSetting);

export function SettingContainer() {
  const { state, actions } = useContainer();
  return <SettingTemplate state={state} {...actions} />;
}

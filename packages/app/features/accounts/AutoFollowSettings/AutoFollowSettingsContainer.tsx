/*
 * Connects the auto-follow hook to its template; actions are spread, so their names must equal the
 * template's prop names.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { AutoFollowSettingsTemplate } from './AutoFollowSettingsTemplate';
import { useAutoFollowSettings } from './useAutoFollowSettings';

const useContainer = createContainerHook(useAutoFollowSettings);

export function AutoFollowSettingsContainer() {
  const { state, actions } = useContainer();
  return <AutoFollowSettingsTemplate state={state} {...actions} />;
}

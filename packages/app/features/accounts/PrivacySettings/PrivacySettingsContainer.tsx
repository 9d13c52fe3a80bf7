/*
 * Runs usePrivacySettings through the container hook and passes its state whole and its actions as
 * separate props to PrivacySettingsTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PrivacySettingsTemplate } from './PrivacySettingsTemplate';
import { usePrivacySettings } from './usePrivacySettings';

const useContainer = createContainerHook(usePrivacySettings);

export function PrivacySettingsContainer() {
  const { state, actions } = useContainer();
  return <PrivacySettingsTemplate state={state} {...actions} />;
}

/*
 * Connects the official information hook with its view, passing the state whole and the actions as
 * separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { OfficialInformationView } from './OfficialInformationView';
import { useOfficialInformation } from './useOfficialInformation';

const useContainer = createContainerHook(useOfficialInformation);

export function OfficialInformationContainer() {
  const { state, actions } = useContainer();
  return <OfficialInformationView state={state} {...actions} />;
}

/*
 * Runs the detail hook and gives the view its state alone, as the hook has no actions.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { OfficialInformationDetailView } from './OfficialInformationDetailView';
import { useOfficialInformationDetail } from './useOfficialInformationDetail';

const useContainer = createContainerHook(useOfficialInformationDetail);

export function OfficialInformationDetailContainer() {
  return <OfficialInformationDetailView state={useContainer().state} />;
}

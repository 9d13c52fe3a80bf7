/*
 * Connects the item information hook with its template, handing over the state whole and the
 * actions as single props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { ItemInformationTemplate } from './ItemInformationTemplate';
import { useItemInformation } from './useItemInformation';

const useContainer = createContainerHook(useItemInformation);

export function ItemInformationContainer() {
  const { state, actions } = useContainer();
  return <ItemInformationTemplate state={state} {...actions} />;
}

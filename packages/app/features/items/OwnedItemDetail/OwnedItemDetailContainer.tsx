import { createContainerHook } from '~/core/screen/createContainerHook';
import { OwnedItemDetailTemplate } from '../shared/ownedItem/OwnedItemDetailTemplate';
import { useOwnedItemDetail } from './useOwnedItemDetail';

const useContainer = createContainerHook(useOwnedItemDetail);

export function OwnedItemDetailContainer() {
  const { state, actions } = useContainer();
  return <OwnedItemDetailTemplate state={state} {...actions} />;
}

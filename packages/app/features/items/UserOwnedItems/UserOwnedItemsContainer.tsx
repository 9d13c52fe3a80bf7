/*
 * Runs the owned items hook and passes its state and its filter action to the template as separate
 * props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { UserOwnedItemsTemplate } from './UserOwnedItemsTemplate';
import { useUserOwnedItems } from './useUserOwnedItems';

const useContainer = createContainerHook(useUserOwnedItems);

export function UserOwnedItemsContainer() {
  const { state, actions } = useContainer();
  return <UserOwnedItemsTemplate state={state} {...actions} />;
}

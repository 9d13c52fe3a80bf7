/*
 * Runs the owned-items hook and passes what it returns to the template, the actions as separate
 * props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { MyOwnedItemsTemplate } from './MyOwnedItemsTemplate';
import { useMyOwnedItems } from './useMyOwnedItems';

const useContainer = createContainerHook(useMyOwnedItems);

export function MyOwnedItemsContainer() {
  const { state, actions } = useContainer();
  return <MyOwnedItemsTemplate state={state} {...actions} />;
}

/*
 * Joins the data and actions of one collection to the template that draws it, and keeps no state
 * itself.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { CollectionDetailTemplate } from './CollectionDetailTemplate';
import { useCollectionDetail } from './useCollectionDetail';

const useContainer = createContainerHook(useCollectionDetail);

export function CollectionDetailContainer() {
  const { state, actions } = useContainer();
  return <CollectionDetailTemplate state={state} {...actions} />;
}

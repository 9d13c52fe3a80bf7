/*
 * Joins the data hook to the template: the state goes down as one prop, while the actions are
 * spread as separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { CollectionItemDetailTemplate } from './CollectionItemDetailTemplate';
import { useCollectionItemDetail } from './useCollectionItemDetail';

const useContainer = createContainerHook(useCollectionItemDetail);

export function CollectionItemDetailContainer() {
  const { state, actions } = useContainer();
  return <CollectionItemDetailTemplate state={state} {...actions} />;
}

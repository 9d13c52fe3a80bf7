/*
 * Binds the collections hook to its view; the view receives the hook's actions as props of their
 * own beside `state`.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { GlobalCollectionsView } from './GlobalCollectionsView';
import { useGlobalCollections } from './useGlobalCollections';

const useContainer = createContainerHook(useGlobalCollections);

export function GlobalCollectionsTab() {
  const { state, actions } = useContainer();
  return <GlobalCollectionsView state={state} {...actions} />;
}

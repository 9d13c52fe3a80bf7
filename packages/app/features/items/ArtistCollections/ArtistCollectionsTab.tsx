/*
 * Connects the artist's collections to their view: the state goes down whole, each action as a
 * prop of its own.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { ArtistCollectionsView } from './ArtistCollectionsView';
import { useArtistCollections } from './useArtistCollections';

const useContainer = createContainerHook(useArtistCollections);

export function ArtistCollectionsTab() {
  const { state, actions } = useContainer();
  return <ArtistCollectionsView state={state} {...actions} />;
}

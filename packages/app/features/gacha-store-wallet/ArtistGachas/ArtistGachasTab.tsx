/*
 * Connects `useArtistGachas` to its view, spreading the actions so that they arrive as separate
 * props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { ArtistGachasView } from './ArtistGachasView';
import { useArtistGachas } from './useArtistGachas';

const useContainer = createContainerHook(useArtistGachas);

export function ArtistGachasTab() {
  const { state, actions } = useContainer();
  return <ArtistGachasView state={state} {...actions} />;
}

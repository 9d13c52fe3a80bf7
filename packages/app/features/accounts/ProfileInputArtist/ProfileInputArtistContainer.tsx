/*
 * Runs useProfileInputArtist through the container hook and passes its state whole and its actions
 * as separate props to ProfileInputArtistTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { ProfileInputArtistTemplate } from './ProfileInputArtistTemplate';
import { useProfileInputArtist } from './useProfileInputArtist';

const useContainer = createContainerHook(useProfileInputArtist);

export function ProfileInputArtistContainer() {
  const { state, actions } = useContainer();
  return <ProfileInputArtistTemplate state={state} {...actions} />;
}

/*
 * Runs useMailAuthArtist through the container hook and passes its state whole and its actions as
 * separate props to MailAuthArtistTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { MailAuthArtistTemplate } from './MailAuthArtistTemplate';
import { useMailAuthArtist } from './useMailAuthArtist';

const useContainer = createContainerHook(useMailAuthArtist);

export function MailAuthArtistContainer() {
  const { state, actions } = useContainer();
  return <MailAuthArtistTemplate state={state} {...actions} />;
}

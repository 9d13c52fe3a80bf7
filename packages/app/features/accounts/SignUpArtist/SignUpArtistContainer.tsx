/*
 * Joins useSignUpArtist to SignUpArtistTemplate: state goes down as one prop, and the actions are
 * spread into separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { SignUpArtistTemplate } from './SignUpArtistTemplate';
import { useSignUpArtist } from './useSignUpArtist';

const useContainer = createContainerHook(useSignUpArtist);

export function SignUpArtistContainer() {
  const { state, actions } = useContainer();
  return <SignUpArtistTemplate state={state} {...actions} />;
}

/*
 * Runs usePasswordReset through the container hook and passes its state whole and its actions as
 * separate props to PasswordResetTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PasswordResetTemplate } from './PasswordResetTemplate';
import { usePasswordReset } from './usePasswordReset';

const useContainer = createContainerHook(usePasswordReset);

export function PasswordResetContainer() {
  const { state, actions } = useContainer();
  return <PasswordResetTemplate state={state} {...actions} />;
}

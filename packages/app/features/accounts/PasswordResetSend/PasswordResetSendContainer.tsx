/*
 * Runs usePasswordResetSend through the container hook and passes its state and its action, spread
 * into a prop, to PasswordResetSendTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PasswordResetSendTemplate } from './PasswordResetSendTemplate';
import { usePasswordResetSend } from './usePasswordResetSend';

const useContainer = createContainerHook(usePasswordResetSend);

export function PasswordResetSendContainer() {
  const { state, actions } = useContainer();
  return <PasswordResetSendTemplate state={state} {...actions} />;
}

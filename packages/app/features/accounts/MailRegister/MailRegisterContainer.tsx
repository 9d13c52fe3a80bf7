/*
 * Runs useMailRegister through the container hook and passes its state and its actions, as
 * separate props, to MailRegisterTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { MailRegisterTemplate } from './MailRegisterTemplate';
import { useMailRegister } from './useMailRegister';

const useContainer = createContainerHook(useMailRegister);

export function MailRegisterContainer() {
  const { state, actions } = useContainer();
  return <MailRegisterTemplate state={state} {...actions} />;
}

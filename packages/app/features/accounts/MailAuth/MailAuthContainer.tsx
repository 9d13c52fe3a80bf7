/*
 * Runs useMailAuth through the container hook and passes its state whole and its actions as
 * separate props to MailAuthTemplate.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { MailAuthTemplate } from './MailAuthTemplate';
import { useMailAuth } from './useMailAuth';

const useContainer = createContainerHook(useMailAuth);

export function MailAuthContainer() {
  const { state, actions } = useContainer();
  return <MailAuthTemplate state={state} {...actions} />;
}

/*
 * Runs the ticket hook and hands its state to the template, with each action spread into a prop of
 * its own.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { QRcodeGetGachaTicketTemplate } from './QRcodeGetGachaTicketTemplate';
import { useQRcodeGetGachaTicket } from './useQRcodeGetGachaTicket';

const useContainer = createContainerHook(useQRcodeGetGachaTicket);

export function QRcodeGetGachaTicketContainer() {
  const { state, actions } = useContainer();
  return <QRcodeGetGachaTicketTemplate state={state} {...actions} />;
}

/*
 * Connects the payment detail hook to its template, which receives the state whole and the actions
 * as separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PaymentDetailTemplate } from './PaymentDetailTemplate';
import { usePaymentDetail } from './usePaymentDetail';

const useContainer = createContainerHook(usePaymentDetail);

export function PaymentDetailContainer() {
  const { state, actions } = useContainer();
  return <PaymentDetailTemplate state={state} {...actions} />;
}

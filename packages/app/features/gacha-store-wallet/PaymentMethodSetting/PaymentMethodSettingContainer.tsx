/*
 * Runs the payment method hook and gives its result to the template, with each action turned into
 * a prop of its own.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PaymentMethodSettingTemplate } from './PaymentMethodSettingTemplate';
import { usePaymentMethodSetting } from './usePaymentMethodSetting';

const useContainer = createContainerHook(usePaymentMethodSetting);

export function PaymentMethodSettingContainer() {
  const { state, actions } = useContainer();
  return <PaymentMethodSettingTemplate state={state} {...actions} />;
}

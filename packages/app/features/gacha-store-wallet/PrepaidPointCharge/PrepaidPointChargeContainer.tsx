/*
 * Joins the charge hook to its template: the state goes in as one prop, the actions are spread as
 * separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { PrepaidPointChargeTemplate } from './PrepaidPointChargeTemplate';
import { usePrepaidPointCharge } from './usePrepaidPointCharge';

const useContainer = createContainerHook(usePrepaidPointCharge);

export function PrepaidPointChargeContainer() {
  const { state, actions } = useContainer();
  return <PrepaidPointChargeTemplate state={state} {...actions} />;
}

/*
 * Connects the hook that deletes the account to its template; `onSubmit` arrives there as a prop
 * by that name.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { DeactivationConfirmTemplate } from './DeactivationConfirmTemplate';
import { useDeactivationConfirm } from './useDeactivationConfirm';

const useContainer = createContainerHook(useDeactivationConfirm);

export function DeactivationConfirmContainer() {
  const { state, actions } = useContainer();
  return <DeactivationConfirmTemplate state={state} {...actions} />;
}

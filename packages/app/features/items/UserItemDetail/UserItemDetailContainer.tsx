/*
 * Runs the detail hook and passes on `state` alone, since that hook's `actions` object is empty.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { UserItemDetailTemplate } from './UserItemDetailTemplate';
import { useUserItemDetail } from './useUserItemDetail';

const useContainer = createContainerHook(useUserItemDetail);

export function UserItemDetailContainer() {
  const { state } = useContainer();
  return <UserItemDetailTemplate state={state} />;
}

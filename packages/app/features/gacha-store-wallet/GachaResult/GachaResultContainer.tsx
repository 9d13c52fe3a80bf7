/*
 * Feeds one draw's result from the hook to its template, with state as one prop and each action
 * beside it.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { GachaResultTemplate } from './GachaResultTemplate';
import { useGachaResult } from './useGachaResult';

const useContainer = createContainerHook(useGachaResult);

export function GachaResultContainer() {
  const { state, actions } = useContainer();
  return <GachaResultTemplate state={state} {...actions} />;
}

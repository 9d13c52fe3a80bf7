/*
 * Feeds the data hook's result into the flow hook and passes the outcome to the template, state as
 * one prop and each action as its own.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { GachaDetailTemplate } from './GachaDetailTemplate';
import { useGachaDetailData } from './useGachaDetailData';
import { useGachaDetailFlow } from './useGachaDetailFlow';

const useContainer = createContainerHook(() => useGachaDetailFlow(useGachaDetailData()));

export function GachaDetailContainer() {
  const { state, actions } = useContainer();
  return <GachaDetailTemplate state={state} {...actions} />;
}

/*
 * Joins the item list hook to its template: state goes in whole, while the actions are spread into
 * separate props.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { GachaItemListTemplate } from './GachaItemListTemplate';
import { useGachaItemList } from './useGachaItemList';

const useContainer = createContainerHook(useGachaItemList);

export function GachaItemListContainer() {
  const { state, actions } = useContainer();
  return <GachaItemListTemplate state={state} {...actions} />;
}

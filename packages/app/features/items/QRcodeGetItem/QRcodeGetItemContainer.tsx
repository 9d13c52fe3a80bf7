/*
 * Connects the item claim hook to its template, passing `onGetItem` as a direct prop beside
 * `state`.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { QRcodeGetItemTemplate } from './QRcodeGetItemTemplate';
import { useQRcodeGetItem } from './useQRcodeGetItem';

const useContainer = createContainerHook(useQRcodeGetItem);

export function QRcodeGetItemContainer() {
  const { state, actions } = useContainer();
  return <QRcodeGetItemTemplate state={state} {...actions} />;
}

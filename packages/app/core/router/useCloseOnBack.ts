import { useEffect, useEffectEvent } from 'react';
import { addDialog } from './dialogHistory';
import { usePageContext } from './PageContext';

/** While `onClose` is given, Back calls it instead of leaving the page. For dialogs and whatever else covers the page. */
export function useCloseOnBack(onClose: (() => void) | undefined) {
  const { pathname, key } = usePageContext().location;
  const isOpen = onClose !== undefined;
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => (isOpen ? addDialog({ pathname, key }, () => close()) : undefined), [isOpen, pathname, key]);
}

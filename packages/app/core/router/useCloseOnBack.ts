import { useEffect, useEffectEvent } from 'react';
import { addDialog } from './dialogHistory';
import { useShownPage } from './shownPage';

/** As long as `onClose` is given, Back closes what covers the page instead of leaving the page. */
export function useCloseOnBack(onClose: (() => void) | undefined) {
  const { pathname, key } = useShownPage().location;
  const isOpen = onClose !== undefined;
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => (isOpen ? addDialog({ pathname, key }, () => close()) : undefined), [isOpen, pathname, key]);
}

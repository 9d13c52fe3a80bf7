import Drawer, { type DrawerProps } from '@mui/material/Drawer';
import { useContext } from 'react';
import { useCloseOnBack } from '../feedback/useCloseOnBack';
import { IconButtonNames } from '../inputs/icon-buttons/IconButtonNames';

/** MUI's drawer, called "Menu" by screen readers unless its sheet has a name of its own. */
export function MenuDrawer({ slotProps, ...drawer }: DrawerProps) {
  const { open, onClose } = drawer;
  useCloseOnBack(open && onClose ? () => onClose({}, 'escapeKeyDown') : undefined);
  const own = { 'aria-label': useContext(IconButtonNames)('Menu') };
  const paper = slotProps?.paper;
  const named: typeof paper = typeof paper === 'function' ? (state) => ({ ...own, ...paper(state) }) : { ...own, ...paper };
  return <Drawer slotProps={{ ...slotProps, paper: named }} {...drawer} />;
}

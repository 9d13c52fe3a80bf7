import { useContext } from 'react';
import Drawer, { type DrawerProps } from '@mui/material/Drawer';
import { IconButtonNames } from '../inputs/icon-buttons/IconButtonNames';

/** The control kit's drawer, called "Menu" by screen readers unless its sheet has a name of its own. */
export function MenuDrawer({ slotProps, ...drawer }: DrawerProps) {
  const name = { 'aria-label': useContext(IconButtonNames)('Menu') };
  const paper = slotProps?.paper;
  const named: typeof paper = typeof paper === 'function' ? (state) => ({ ...name, ...paper(state) }) : { ...name, ...paper };
  return <Drawer slotProps={{ ...slotProps, paper: named }} {...drawer} />;
}

import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import type { ReactNode } from 'react';

interface UnblockPopoverProps {
  /** The button to which it belongs; null while it is closed. */
  anchor: HTMLElement | null;
  onClose: () => void;
  onUnBlock: () => void;
  children: ReactNode;
}

export const UnblockPopover = ({ anchor, onClose, onUnBlock, children }: UnblockPopoverProps) => (
  <Menu id="unblock-popover" anchorEl={anchor} open={!!anchor} onClose={onClose}>
    <MenuItem onClick={onUnBlock}>{children}</MenuItem>
  </Menu>
);

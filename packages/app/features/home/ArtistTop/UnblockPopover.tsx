import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import type { ReactNode } from 'react';

interface UnblockPopoverProps {
  open: boolean;
  /** The button to which it belongs. */
  anchor: HTMLElement | null;
  onClose: () => void;
  onUnBlock: () => void;
  children: ReactNode;
}

export const UnblockPopover = ({ open, anchor, onClose, onUnBlock, children }: UnblockPopoverProps) => (
  <Menu id="unblock-popover" anchorEl={anchor} open={open} onClose={onClose}>
    <MenuItem onClick={onUnBlock}>{children}</MenuItem>
  </Menu>
);

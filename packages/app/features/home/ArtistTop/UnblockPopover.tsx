import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import type { ReactNode } from 'react';
import { useSupportChat } from '~/features/settings/shared/useSupportChat';

interface UnblockPopoverProps {
  open: boolean;
  /** The button to which it belongs. */
  anchor: HTMLElement | null;
  onClose: () => void;
  children: ReactNode;
}

export function UnblockPopover({ open, anchor, onClose, children }: UnblockPopoverProps) {
  const openSupportChat = useSupportChat();

  /** The API has no mutation for it: the fan has to ask the company, in its support chat. */
  function onUnBlock() {
    void openSupportChat();
    onClose();
  }
  return (
    <Menu id="unblock-popover" anchorEl={anchor} open={open} onClose={onClose}>
      <MenuItem onClick={onUnBlock}>{children}</MenuItem>
    </Menu>
  );
}

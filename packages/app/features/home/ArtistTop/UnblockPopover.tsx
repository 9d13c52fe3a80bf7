import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import type { ReactNode } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { bootSupportChat } from '~/core/device/supportChat';
import { openSupportChat } from '~/features/settings/shared/useSupportChat';

interface UnblockPopoverProps {
  open: boolean;
  /** The button to which it belongs. */
  anchor: HTMLElement | null;
  onClose: () => void;
  children: ReactNode;
}

export function UnblockPopover({ open, anchor, onClose, children }: UnblockPopoverProps) {
  const { user } = useCurrentUser();

  /** The API has no mutation for it: the fan has to ask the company, in its support chat. */
  function onUnBlock() {
    bootSupportChat();
    void openSupportChat(user);
    onClose();
  }
  return (
    <Menu id="unblock-popover" anchorEl={anchor} open={open} onClose={onClose}>
      <MenuItem onClick={onUnBlock}>{children}</MenuItem>
    </Menu>
  );
}

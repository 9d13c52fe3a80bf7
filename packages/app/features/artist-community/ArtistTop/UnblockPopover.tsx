/*
 * Shows a one-item menu below its button for as long as there is an anchor. It keeps no state:
 * choosing the item calls only onUnBlock, so the owner has to clear the anchor to close it.
 */
import MenuItem from '@mui/material/MenuItem';
import Popover from '@mui/material/Popover';
import type { ReactNode } from 'react';

interface UnblockPopoverProps {
  /** The button to which it belongs; null while it is closed. */
  anchor: HTMLElement | null;
  onClose: () => void;
  onUnBlock: () => void;
  children: ReactNode;
}

export const UnblockPopover = ({ anchor, onClose, onUnBlock, children }: UnblockPopoverProps) => (
  <Popover
    id="unblock-popover"
    anchorEl={anchor}
    open={!!anchor}
    onClose={onClose}
    anchorOrigin={{ vertical: 'bottom', horizontal: 'left' }}
  >
    <MenuItem component="button" onClick={onUnBlock}>
      {children}
    </MenuItem>
  </Popover>
);

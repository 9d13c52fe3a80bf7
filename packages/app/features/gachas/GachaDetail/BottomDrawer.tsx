/*
 * Wraps the library's drawer as a sheet at the bottom edge, announced to screen readers as a modal
 * dialog named by label.
 */
import { MenuDrawer } from 'morvel-ui';
import type { ReactNode } from 'react';

interface BottomDrawerProps {
  open: boolean;
  onClose: () => void;
  label: string;
  children: ReactNode;
}

/** A bottom sheet, as high as its content. */
export function BottomDrawer({ open, onClose, label, children }: BottomDrawerProps) {
  return (
    <MenuDrawer
      anchor="bottom"
      open={open}
      onClose={onClose}
      slotProps={{ paper: { role: 'dialog', 'aria-modal': true, 'aria-label': label, sx: paper } }}
    >
      {children}
    </MenuDrawer>
  );
}

/**
 * Full width up to 600 px, centred beyond that. With border-box the side padding counts towards
 * the width and can't cause overflow.
 */
const paper = {
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 600,
  maxHeight: '90%',
  mx: 'auto',
  px: 5,
  pt: 5,
  pb: 4,
  borderRadius: '12px 12px 0 0',
  bgcolor: 'background.default',
  backgroundImage: 'none',
} as const;

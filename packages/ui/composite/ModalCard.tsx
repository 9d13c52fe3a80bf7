/*
 * Puts its children in a 280 px wide card inside a bare `Modal`, which supplies the dialog role,
 * the backdrop and the closing.
 */
import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { centered, Modal, type ModalProps } from '../feedback/Modal';

interface ModalCardProps extends Omit<ModalProps, 'bare' | 'onClose'> {
  onClose?: () => void;
  cardSx?: SxProps<Theme>;
  children: ReactNode;
}

/** The narrow card in the middle of the screen that the small dialogs share. */
export function ModalCard({ onClose, cardSx = [], children, ...rest }: ModalCardProps) {
  // `onClose` stays undefined if the caller gave none, because `Modal` takes its absence to mean
  // that the dialog can't be closed.
  return (
    <Modal {...rest} bare onClose={onClose && (() => onClose())}>
      <Box className="modal-inner" sx={[card, cardSx].flat()}>
        {children}
      </Box>
    </Modal>
  );
}

/**
 * The 32 px leave at least 16 px free above and below the card within the safe area.
 */
const card = {
  ...centered,
  boxSizing: 'border-box',
  width: 280,
  maxHeight: 'calc(100% - 32px - var(--sat) - var(--sab))',
  overflowY: 'auto',
  borderRadius: 3,
  bgcolor: 'grey.100',
  outline: 'none',
  overflowWrap: 'anywhere',
} as const;

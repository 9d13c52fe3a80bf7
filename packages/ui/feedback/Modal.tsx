/*
 * Wraps MUI's modal so that Back closes it like Escape does, and puts the dialog role on the box
 * inside. The parent holds `open`; each way of closing only calls `onClose`.
 */
import Box from '@mui/material/Box';
import MuiModal, { type ModalProps as MuiModalProps } from '@mui/material/Modal';
import type { ReactNode } from 'react';
import { Close } from '../inputs/icon-buttons/Close';
import { useCloseOnBack } from './useCloseOnBack';

export interface ModalProps extends Omit<MuiModalProps, 'children' | 'onClose'> {
  children?: ReactNode;
  /** Renders neither frame nor close button, for content that brings its own. */
  bare?: boolean;
  /** Left out, the dialog can't be closed, and Back leaves its page. */
  onClose?: (event: object, reason?: 'backdropClick' | 'escapeKeyDown') => void;
}

export function Modal({ children, bare = false, onClose, ...rest }: ModalProps) {
  // The labels are taken out of the rest because they belong on the element with the dialog role,
  // not on MUI's outer layer.
  const { 'aria-label': label, 'aria-labelledby': labelledBy, 'aria-describedby': describedBy, ...modalProps } = rest;
  // Back is handled only while the dialog is open and can be closed. It has no event to pass on,
  // hence the empty object.
  useCloseOnBack(modalProps.open && onClose ? () => onClose({}, 'escapeKeyDown') : undefined);

  return (
    <MuiModal {...modalProps} onClose={onClose}>
      <Box
        role="dialog"
        aria-modal
        aria-label={label}
        aria-labelledby={labelledBy}
        aria-describedby={describedBy}
        sx={bare ? { outline: 'none' } : frame}
      >
        {!bare && <Close onClick={(event) => onClose?.(event)} sx={{ position: 'absolute', top: 8, right: 8, zIndex: 1 }} />}
        {bare ? children : <Box sx={{ overflowY: 'auto' }}>{children}</Box>}
      </Box>
    </MuiModal>
  );
}

/** Centred within the safe area. */
export const centered = {
  position: 'absolute',
  top: 'calc(50% + (var(--sat) - var(--sab)) / 2)',
  left: '50%',
  transform: 'translate(-50%, -50%)',
} as const;

/**
 * On a screen 800 px high with `--sat` 40 px and `--sab` 20 px, the frame grows to 740 px around a
 * centre at 410 px, so it spans 40 to 780. Beyond that the inner box scrolls, while the close
 * button stays in place.
 */
const frame = {
  ...centered,
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: 'max-content',
  maxWidth: '100%',
  maxHeight: 'calc(100% - var(--sat) - var(--sab))',
  p: { xs: 6, md: 7 },
  borderRadius: 1,
  bgcolor: 'background.default',
  outline: 'none',
  overflowWrap: 'anywhere',
} as const;

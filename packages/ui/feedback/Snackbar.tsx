import Alert, { type AlertColor } from '@mui/material/Alert';
import MuiSnackbar, { type SnackbarCloseReason } from '@mui/material/Snackbar';
import type { ReactNode, SyntheticEvent } from 'react';
import { Close } from '../inputs/icon-buttons/Close';

export interface SnackbarProps {
  open: boolean;
  /** Called by the close button, a tap elsewhere, Escape, and with `autoHide` when the time has run out. */
  onClose?: (event: Event | SyntheticEvent | null, reason?: SnackbarCloseReason) => void;
  message: ReactNode;
  severity?: 'default' | AlertColor;
  /** Off: the message stays until somebody closes it. */
  autoHide?: boolean;
  action?: ReactNode;
}

const gap = '8px';
const unsafe = 'env(safe-area-inset-bottom, 0px)';

/** Style for what stands at the bottom of the screen and must stay within reach: messages appear above it. */
export const clearOfMessages = { anchorName: '--clear-of-messages' } as const;

export function Snackbar({ open, onClose, message, severity = 'default', autoHide = true, action }: SnackbarProps) {
  const closeButton = !autoHide && <Close size="small" color="inherit" bgcolor="inherit" onClick={(event) => onClose?.(event)} />;
  const shared = {
    open,
    onClose,
    autoHideDuration: autoHide ? 6000 : null,
    anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
    sx: {
      width: { sm: '100%' },
      maxWidth: 600,
      mx: 'auto',
      mb: unsafe,
      // Older browsers lay the message over it.
      '@supports (bottom: anchor(--a top))': {
        mb: 0,
        bottom: `calc(max(${unsafe}, anchor(${clearOfMessages.anchorName} top, 0px)) + ${gap})`,
      },
      whiteSpace: 'pre-wrap',
      overflowWrap: 'anywhere',
    },
  } as const;

  if (severity === 'default') return <MuiSnackbar {...shared} message={message} action={closeButton} />;

  return (
    <MuiSnackbar {...shared}>
      <Alert
        variant="filled"
        severity={severity}
        color={severity === 'success' ? 'info' : severity}
        // Given an action, the control kit leaves out its own close button.
        action={
          <>
            {action}
            {closeButton}
          </>
        }
        sx={{
          width: '100%',
          mx: 5,
          p: '6px 16px',
          '& .MuiAlert-icon': { alignItems: 'center' },
          '& .MuiAlert-action': { alignItems: 'center', p: 0, pl: 4 },
          '& .MuiAlert-message': { minWidth: 0 },
          '& .MuiSvgIcon-root': { color: 'inherit' },
        }}
      >
        {message}
      </Alert>
    </MuiSnackbar>
  );
}

import Alert, { type AlertColor } from '@mui/material/Alert';
import MuiSnackbar, { type SnackbarCloseReason } from '@mui/material/Snackbar';
import type { ReactNode, SyntheticEvent } from 'react';
import { Close } from '../inputs/icon-buttons/Close';
import { balancedText } from '../themes/balancedText';

interface SnackbarProps {
  open: boolean;
  /** Called by the close button, a tap elsewhere, Escape, and with `autoHide` when the time has run out. */
  onClose?: (event: Event | SyntheticEvent | null, reason?: SnackbarCloseReason) => void;
  message: ReactNode;
  severity?: 'default' | AlertColor;
  /** Off: the message stays until somebody closes it. */
  autoHide?: boolean;
  action?: ReactNode;
}

/** Clear of the bar that many pages have at their lower edge. */
const aboveBars = 'calc(var(--sab) + 72px)';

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
      // For both breakpoints, since MUI sets `bottom` for each.
      bottom: { xs: aboveBars, sm: aboveBars },
      // At the top while a bottom sheet is open: below, it would cover the row that was tapped.
      'body:has(.MuiDrawer-anchorBottom:not([aria-hidden])) &': { top: 'calc(var(--sat) + 16px)', bottom: 'auto' },
      whiteSpace: 'pre-wrap',
      overflowWrap: 'anywhere',
      ...balancedText,
    },
  } as const;

  if (severity === 'default') return <MuiSnackbar {...shared} message={message} action={closeButton} />;

  return (
    <MuiSnackbar {...shared}>
      <Alert
        variant="filled"
        severity={severity}
        color={severity === 'success' ? 'info' : severity}
        // With an `action`, MUI leaves out its own close button, so it is rendered here.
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

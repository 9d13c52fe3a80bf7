/*
 * Shows a message with optional buttons and a close button, and keeps for itself whether it was
 * closed. The parent is told through `onClose` but can't bring the notice back by passing a new
 * message; a changed `key` would do it, since that remounts it.
 */
import MuiAlert, { type AlertColor } from '@mui/material/Alert';
import AlertTitle from '@mui/material/AlertTitle';
import Box from '@mui/material/Box';
import { type ReactNode, type SyntheticEvent, useState } from 'react';
import { Close } from '../inputs/icon-buttons/Close';
import { balancedText } from '../themes/balancedText';

interface AlertProps {
  severity?: AlertColor;
  message: ReactNode;
  onClose?: (event: SyntheticEvent) => void;
  buttons?: ReactNode[];
}

/** A notice in the page. Once closed, it stays hidden until it is remounted. */
export function Alert({ severity = 'info', message, onClose, buttons = [] }: AlertProps) {
  const [hidden, setHidden] = useState(false);
  if (hidden) return null;

  return (
    <MuiAlert severity={severity} icon={false} sx={block}>
      <Close
        onClick={(event) => {
          // The caller comes first: if its handler throws, the notice stays visible.
          onClose?.(event);
          setHidden(true);
        }}
        size="small"
        sx={{ position: 'absolute', top: 12, right: 12 }}
      />
      <Box sx={{ display: 'grid', gap: '20px' }}>
        <AlertTitle sx={{ m: 0, pr: { xs: 6, md: 0 }, whiteSpace: 'pre-wrap', overflowWrap: 'anywhere', ...balancedText }}>
          {message}
        </AlertTitle>
        {buttons.length > 0 && (
          <Box sx={{ display: 'flex', flexWrap: 'wrap', gap: 4, justifyContent: { xs: 'center', md: 'flex-start' } }}>
            {buttons}
          </Box>
        )}
      </Box>
    </MuiAlert>
  );
}

/**
 * `relative` anchors the close button in the corner. The right padding keeps the text clear of it
 * on wide screens; on narrow ones the title adds its own.
 */
const block = {
  position: 'relative',
  boxSizing: 'border-box',
  py: 7,
  pl: { xs: 6, md: 7 },
  pr: { xs: 5, md: 9 },
  m: { xs: 4, md: 7 },
  borderRadius: 3,
  '& .MuiAlert-message': { width: '100%', p: 0 },
} as const;

/*
 * Shows a dialog with a banner on top, content below it and up to two buttons. The caller owns the
 * open state: the dialog only reports a wish to close through `onClose`. The type picks the
 * banner's measurements, which the clipping box and the fading box inside it share.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { type MouseEventHandler, type ReactNode, useId } from 'react';
import { Button } from '../inputs/Button';
import { Fade } from './Fade';
import { ModalCard } from './ModalCard';

/**
 * A given `onClick` replaces the closing: `onClose` isn't called then, so the handler must close
 * the dialog itself if it should go.
 */
interface Choice {
  title: ReactNode;
  /** Without it the button only closes the dialog. */
  onClick?: MouseEventHandler<HTMLElement>;
}

interface CampaignModalProps {
  type: 'square' | 'rectangle';
  open: boolean;
  onClose?: () => void;
  banner?: ReactNode;
  /**
   * A string gets padding and centred text; other nodes are rendered as they are and bring their
   * own spacing.
   */
  content?: ReactNode;
  ok?: Choice;
  cancel?: Choice;
}

const bannerSizes = {
  square: { width: 280, height: 280 },
  rectangle: { width: 280, height: 350 },
};

export function CampaignModal({ type, open, onClose, banner, content, ok, cancel }: CampaignModalProps) {
  // There is no title, so the content gives the dialog its accessible name.
  const contentId = useId();
  const size = bannerSizes[type];

  return (
    <ModalCard open={open} onClose={onClose} aria-labelledby={contentId}>
      <Box sx={{ ...size, overflow: 'hidden', borderRadius: '12px 12px 0 0' }}>
        <Fade sx={size}>{banner}</Fade>
      </Box>
      <Box id={contentId}>
        {typeof content === 'string' ? (
          <Typography variant="body2" sx={{ pt: 4, px: 5, textAlign: 'center' }}>
            {content}
          </Typography>
        ) : (
          content
        )}
      </Box>
      <Stack spacing={4} sx={{ alignItems: 'center', py: 6 }}>
        {ok && (
          <Button size="large" color="primary" onClick={ok.onClick ?? (() => onClose?.())} sx={{ minWidth: 212 }}>
            {ok.title}
          </Button>
        )}
        {cancel && (
          <Button variant="text" color="primary" onClick={cancel.onClick ?? (() => onClose?.())}>
            {cancel.title}
          </Button>
        )}
      </Stack>
    </ModalCard>
  );
}

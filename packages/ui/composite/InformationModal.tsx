import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { type ReactNode, useId } from 'react';
import { EvenLines } from '../data-display/EvenLines';
import { Button } from '../inputs/Button';
import { balancedText } from '../themes/balancedText';
import { ModalCard } from './ModalCard';

interface InformationModalProps {
  open: boolean;
  /** Called by the button, Back, Escape and a tap beside the dialog. To keep it open while something runs, leave it out. */
  onClose?: () => void;
  title?: ReactNode;
  content?: ReactNode;
  buttons?: ReactNode;
  /** Label of a text button that closes. */
  cancelText?: ReactNode;
  /** Doesn't hold the focus in the dialog, for one that lies above a sheet or a frame that needs it. */
  disableEnforceFocus?: boolean;
  disablePortal?: boolean;
  /** Keeps the closed dialog in the page, so that it opens at once. */
  keepMounted?: boolean;
  sx?: SxProps<Theme>;
  /** Style of the card alone; `sx` also reaches the layer that holds it. */
  innerSx?: SxProps<Theme>;
}

/** The common dialog, with a title, a text and buttons. */
export function InformationModal(props: InformationModalProps) {
  const { open, onClose, title, content, buttons, cancelText, disableEnforceFocus, disablePortal, keepMounted, sx, innerSx } =
    props;
  const id = useId();
  const titleId = `${id}-title`;
  const contentId = `${id}-content`;

  return (
    <ModalCard
      open={open}
      onClose={onClose}
      disableEnforceFocus={disableEnforceFocus}
      disablePortal={disablePortal}
      keepMounted={keepMounted}
      aria-labelledby={title ? titleId : contentId}
      aria-describedby={title && content ? contentId : undefined}
      sx={sx}
      cardSx={[{ px: 5, py: 7, textAlign: 'center' }, sx ?? [], innerSx ?? []].flat()}
    >
      {title && (
        <Box id={titleId}>
          {typeof title === 'string' ? (
            <Typography variant="h5" component="h2" sx={{ pb: content ? 3 : 7 }}>
              <EvenLines text={title} />
            </Typography>
          ) : (
            title
          )}
        </Box>
      )}
      {content && (
        <Box id={contentId}>
          {typeof content === 'string' ? (
            <Typography variant="body2" sx={{ pb: 7, ...balancedText }}>
              {content}
            </Typography>
          ) : (
            content
          )}
        </Box>
      )}
      <Stack spacing={4} sx={{ alignItems: 'center' }}>
        {buttons}
        {cancelText && (
          <Button variant="text" color="primary" onClick={() => onClose?.()}>
            {cancelText}
          </Button>
        )}
      </Stack>
    </ModalCard>
  );
}

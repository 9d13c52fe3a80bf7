/*
 * Asks the user to confirm or cancel, with a title, optional content and two stacked buttons in a
 * modal. The remaining props go on to the modal, so the caller controls it from there. Both the
 * layout and the button size change at the `md` breakpoint.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import useMediaQuery from '@mui/material/useMediaQuery';
import { type ReactNode, useId } from 'react';
import { Modal, type ModalProps } from '../feedback/Modal';
import { Button, type ButtonProps } from '../inputs/Button';
import { ButtonSet } from '../inputs/ButtonSet';

interface ConfirmationModalProps extends Omit<ModalProps, 'title' | 'content' | 'children'> {
  title: ReactNode;
  /**
   * Line breaks in a string are kept, because the box around it uses `pre-wrap`.
   */
  content?: ReactNode;
  /**
   * These props are spread after the size and the outlined variant, so they can override both, but
   * before `fullWidth`, which they can't.
   */
  buttons: { ok: ButtonProps; cancel: ButtonProps };
}

export function ConfirmationModal({ title, content, buttons, ...rest }: ConfirmationModalProps) {
  const id = useId();
  const size = useMediaQuery((theme) => theme.breakpoints.up('md')) ? 'large' : 'medium';

  return (
    <Modal aria-labelledby={`${id}-title`} aria-describedby={`${id}-content`} {...rest}>
      <Box sx={{ boxSizing: 'border-box', width: { xs: 300, md: 432 }, maxWidth: '100%', px: { md: 4 }, py: { md: 5 } }}>
        <Typography
          id={`${id}-title`}
          variant="h3"
          component="h2"
          sx={{ lineHeight: '28px', textAlign: 'center', mb: { xs: 2, md: 3 } }}
        >
          {title}
        </Typography>
        <Box id={`${id}-content`} sx={{ mb: { xs: 6, md: 7 }, whiteSpace: 'pre-wrap' }}>
          {content}
        </Box>
        <ButtonSet
          variant="vertical"
          size="medium"
          primaryButton={<Button size={size} {...buttons.ok} fullWidth />}
          secondaryButton={<Button variant="outlined" size={size} {...buttons.cancel} fullWidth />}
        />
      </Box>
    </Modal>
  );
}

/*
 * Shows a small card with an icon, an optional title and a text, and a close button as its only
 * control. The card passes closing by Escape or the backdrop to the same `onClose` that the button
 * calls, so the parent owns `open` and has to change it.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { type ReactNode, useId } from 'react';
import { Help } from '../icons/Help';
import { Info } from '../icons/Info';
import { Close } from '../inputs/icon-buttons/Close';
import { wholeWords } from '../themes/balancedText';
import { ModalCard } from './ModalCard';

interface InfoModalProps {
  type?: 'info' | 'help';
  open: boolean;
  onClose?: () => void;
  title?: ReactNode;
  content?: ReactNode;
}

/**
 * `type` indexes this map directly, so a further value of `type` needs its icon here.
 */
const typeIcons = { info: Info, help: Help };

/** A dialog with an explanation and nothing to decide. */
export function InfoModal({ type = 'info', open, onClose, title, content }: InfoModalProps) {
  // `useId` differs for each mounted instance, so two dialogs in one page never point at each
  // other's title or text.
  const id = useId();
  const titleId = `${id}-title`;
  const contentId = `${id}-content`;
  const Icon = typeIcons[type];

  // Without a title the content becomes the dialog's name, and the description is dropped so that
  // the same text isn't announced twice.
  return (
    <ModalCard
      open={open}
      onClose={onClose}
      aria-labelledby={title ? titleId : contentId}
      aria-describedby={title ? contentId : undefined}
      cardSx={wholeWords}
    >
      <Box sx={{ display: 'flex', justifyContent: 'flex-end', pt: 1, px: 1 }}>
        <Close size="small" onClick={() => onClose?.()} />
      </Box>
      <Stack sx={{ alignItems: 'center', px: 5 }}>
        <Icon fontSize="large" sx={{ color: 'text.primary' }} />
        <Box id={titleId}>
          {typeof title === 'string' ? (
            <Typography variant="h6" component="h2" sx={{ pt: 1, textAlign: 'center' }}>
              {title}
            </Typography>
          ) : (
            title
          )}
        </Box>
      </Stack>
      <Box id={contentId} sx={{ pt: 4, px: 5, pb: 7, whiteSpace: 'pre-wrap' }}>
        {content}
      </Box>
    </ModalCard>
  );
}

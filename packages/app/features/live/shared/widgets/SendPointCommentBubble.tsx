/*
 * Shows a gift as a coloured bubble: the usual comment head, with the points passed in as children
 * so that they stand below the text. The comment list shows it as a plain box, while the gift
 * strip makes it a button that closes it again.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { EmphasizedNumber, Icons } from 'morvel-ui';
import { memo } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';
import { CommentHead } from './CommentHead';

interface SendPointCommentBubbleProps {
  sendPointComment: LiveComment;
  onClick?: () => void;
}

/** A gift with its comment. */
export const SendPointCommentBubble = memo(function SendPointCommentBubble(props: SendPointCommentBubbleProps) {
  const { sendPointComment, onClick } = props;
  const { t } = useTranslator('iconButton');
  const content = (
    <CommentHead comment={sendPointComment}>
      <Box component="span" sx={{ display: 'flex', alignItems: 'center', gap: 1, mt: 1 }}>
        <Icons.Point titleAccess={t('Point')} sx={{ fontSize: 16 }} />
        <EmphasizedNumber variant="subtitle1" color="inherit">
          {pointsOf(sendPointComment)}
        </EmphasizedNumber>
      </Box>
    </CommentHead>
  );
  // Without a handler there must be no button, or keyboard and screen reader users would come upon
  // a control that does nothing.
  if (!onClick) return <Box sx={bubble}>{content}</Box>;
  return (
    <ButtonBase onClick={onClick} sx={bubble}>
      {content}
    </ButtonBase>
  );
});

const bubble = {
  display: 'block',
  boxSizing: 'border-box',
  width: '100%',
  p: 3,
  borderRadius: 3,
  bgcolor: 'secondary.main',
  color: 'secondary.contrastText',
} as const;

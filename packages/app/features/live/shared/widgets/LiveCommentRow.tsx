/*
 * One plain comment over the video, as a button if it gets a click handler and as a simple box
 * otherwise.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { memo } from 'react';
import type { LiveComment } from '../stream/comments';
import { CommentHead } from './CommentHead';

interface LiveCommentRowProps {
  comment: LiveComment;
  /** Makes the row a button. */
  onClick?: (comment: LiveComment) => void;
}

/**
 * A row renders again only if its props change. The handler receives the comment, so one function
 * can serve all rows and stay the same.
 */
export const LiveCommentRow = memo(function LiveCommentRow({ comment, onClick }: LiveCommentRowProps) {
  const content = <CommentHead comment={comment} />;
  if (!onClick) return <Box sx={row}>{content}</Box>;
  return (
    <ButtonBase onClick={() => onClick(comment)} sx={row}>
      {content}
    </ButtonBase>
  );
});

const row = {
  display: 'block',
  width: '100%',
  borderRadius: 1,
  color: 'white',
  textShadow: '0 0 2px rgb(0 0 0 / 80%), 0 0 6px rgb(0 0 0 / 60%)',
  outlineOffset: '-2px',
} as const;

/*
 * Draws the part that plain comments and gifts have in common: avatar on the left, name with age
 * and the text on the right. The age keeps itself up to date through a timer of its own, so the
 * parent needn't render again for it.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { type ReactNode, useSyncExternalStore } from 'react';
import { DateUtil } from '~/data/dates/DateUtil';
import type { LiveComment } from '../stream/comments';

/**
 * Stands outside the component to stay the same function. A new one at each render would make
 * React subscribe again and restart the minute.
 */
function eachMinute(onChange: () => void) {
  const timer = setInterval(onChange, 60_000);
  return () => clearInterval(timer);
}

/** "3 minutes ago", updated each minute, since a stream lasts for hours. */
function Age({ time }: { time: number | null | undefined }) {
  // React compares the text with the one before, so a tick that leaves the wording unchanged
  // renders nothing. Without a time the text is empty.
  const text = useSyncExternalStore(eachMinute, () => (time ? DateUtil.formatAge(time) : ''));
  return (
    <Typography variant="caption" component="time" color="inherit" sx={{ flexShrink: 0 }}>
      {text}
    </Typography>
  );
}

interface CommentHeadProps {
  comment: LiveComment;
  /** Shown below the text: a gift's points. */
  children?: ReactNode;
}

/** A comment's author with avatar, its age and its text. */
export const CommentHead = ({ comment: { commenter, createdAt, content }, children }: CommentHeadProps) => (
  <Box component="span" sx={{ display: 'grid', gridTemplateColumns: 'auto minmax(0, 1fr)', columnGap: 2, textAlign: 'left' }}>
    <Avatar src={commenter?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
    <Box component="span" sx={{ overflowWrap: 'anywhere' }}>
      <Box component="span" sx={{ display: 'flex', alignItems: 'baseline', gap: 2 }}>
        <Typography variant="subtitle2" component="span" color="inherit" noWrap>
          {commenter?.displayName}
        </Typography>
        <Age time={createdAt} />
      </Box>
      <Typography variant="body2" component="span" color="inherit" sx={{ display: 'block' }}>
        {content}
      </Typography>
      {children}
    </Box>
  </Box>
);

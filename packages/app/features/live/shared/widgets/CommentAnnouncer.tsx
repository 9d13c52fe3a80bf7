import Box from '@mui/material/Box';
import { useEffect, useEffectEvent, useState } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';

/** In milliseconds: how long a screen reader gets for one comment of a crowd. */
const readingTime = 5000;

interface CommentAnnouncerProps {
  /** The newest one. */
  comment: LiveComment | undefined;
  isCrowd: boolean;
}

/** Tells screen readers of each new comment, and in a crowd of one now and then. */
export function CommentAnnouncer({ comment, isCrowd }: CommentAnnouncerProps) {
  const { t: nameOf } = useTranslator('iconButton');
  const [told, setTold] = useState(comment);
  if (!isCrowd && told !== comment) setTold(comment);
  const tellNewest = useEffectEvent(() => setTold(comment));
  useEffect(() => {
    if (!isCrowd) return;
    const timer = setInterval(tellNewest, readingTime);
    return () => clearInterval(timer);
  }, [isCrowd]);

  const points = told && pointsOf(told);
  return (
    <Box role="status" sx={styleMixins.visuallyHidden()}>
      {told && [told.commenter?.displayName, points && `${nameOf('Point')} ${points}`, told.content].filter(Boolean).join(' ')}
    </Box>
  );
}

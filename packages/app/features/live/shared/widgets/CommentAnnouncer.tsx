import Box from '@mui/material/Box';
import { useEffect, useEffectEvent, useState } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';

/** In milliseconds: time for a screen reader to read one comment of a crowd. */
const readingTime = 5000;
/** In milliseconds. Until the sheet for gifts has closed, it hides the page from screen readers, which miss what changes there. */
const sheetTime = 1000;

interface CommentAnnouncerProps {
  /** The newest one. */
  comment: LiveComment | undefined;
  isCrowd: boolean;
}

/** Live region that announces each new comment to screen readers, and in a crowd one every few seconds. */
export function CommentAnnouncer({ comment, isCrowd }: CommentAnnouncerProps) {
  const { t: nameOf } = useTranslator('iconButton');
  const [announced, setAnnounced] = useState(comment);
  useEffect(() => {
    // Not cleared by the next comment, or the first of two quick ones would be lost.
    if (!isCrowd) setTimeout(() => setAnnounced(comment), sheetTime);
  }, [comment, isCrowd]);
  const announceNewest = useEffectEvent(() => setAnnounced(comment));
  useEffect(() => {
    if (!isCrowd) return;
    const timer = setInterval(announceNewest, readingTime);
    return () => clearInterval(timer);
  }, [isCrowd]);

  const points = announced && pointsOf(announced);
  return (
    <Box role="status" sx={styleMixins.visuallyHidden()}>
      {announced &&
        [announced.commenter?.displayName, points && `${nameOf('Point')} ${points}`, announced.content].filter(Boolean).join(' ')}
    </Box>
  );
}

import Box from '@mui/material/Box';
import { Fade } from 'morvel-ui';
import { useCallback, useState } from 'react';
import { styleMixins } from '~/core/frame/styleMixins';
import type { LiveComment } from '../stream/comments';
import { SendPointChip } from './SendPointChip';
import { SendPointCommentBubble } from './SendPointCommentBubble';

/** A swipe that begins in such an element is for its own scrolling. */
export const ownSwipe = 'data-own-swipe';

/** The gifts so far, the first one at the right end. A tap shows what was said with it. */
export function GiftStrip({ sendPoints }: { sendPoints: readonly LiveComment[] }) {
  const [selected, setSelected] = useState<LiveComment>();
  const select = useCallback((gift: LiveComment) => setSelected((before) => (before?.id === gift.id ? undefined : gift)), []);
  if (!sendPoints.length) return null;
  return (
    <>
      <Box {...{ [ownSwipe]: true }} sx={strip}>
        {sendPoints.map((gift) => (
          <SendPointChip key={gift.id} sendPoint={gift} selected={gift.id === selected?.id} onClick={select} />
        ))}
      </Box>
      {selected && (
        <Fade in key={selected.id}>
          <SendPointCommentBubble sendPointComment={selected} onClick={() => setSelected(undefined)} />
        </Fade>
      )}
    </>
  );
}

const strip = {
  display: 'flex',
  flexDirection: 'row-reverse',
  gap: 2,
  overflowX: 'auto',
  ...styleMixins.hideScrollbar(),
} as const;

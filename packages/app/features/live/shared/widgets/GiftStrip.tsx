import Box from '@mui/material/Box';
import { Fade, horizontalScroll } from 'morvel-ui';
import { useCallback, useState } from 'react';
import { useInfiniteScroll } from '~/core/widgets/useInfiniteScroll';
import type { LiveComment } from '../stream/comments';
import { SendPointChip } from './SendPointChip';
import { SendPointCommentBubble } from './SendPointCommentBubble';

/** A swipe that begins in such an element is for its own scrolling. */
export const ownSwipe = 'data-own-swipe';

/** How many gifts are drawn at first, and how many more each time when the last of them comes into view. */
const step = 40;

/** The gifts so far, the first one at the right end. A tap shows what was said with it. */
export function GiftStrip({ sendPoints }: { sendPoints: readonly LiveComment[] }) {
  const [selectedId, setSelectedId] = useState<string>();
  const select = useCallback(({ id }: LiveComment) => setSelectedId((before) => (before === id ? undefined : id)), []);
  const selected = sendPoints.find(({ id }) => id === selectedId);
  const [drawn, setDrawn] = useState(step);
  const more = useInfiniteScroll({
    end: drawn,
    hasNextPage: sendPoints.length > drawn,
    onFetchMore: () => setDrawn(drawn + step),
  });
  if (!sendPoints.length) return null;
  return (
    <>
      <Box {...{ [ownSwipe]: true }} sx={strip}>
        {sendPoints.slice(0, drawn).map((gift) => (
          <SendPointChip key={gift.id} sendPoint={gift} selected={gift === selected} onClick={select} />
        ))}
        {sendPoints.length > drawn && <Box ref={more.ref} sx={{ flexShrink: 0, width: '1px' }} />}
      </Box>
      {selected && (
        <Fade in key={selected.id}>
          <SendPointCommentBubble sendPointComment={selected} onClick={() => setSelectedId(undefined)} />
        </Fade>
      )}
    </>
  );
}

const strip = {
  display: 'flex',
  flexDirection: 'row-reverse',
  gap: 2,
  ...horizontalScroll,
} as const;

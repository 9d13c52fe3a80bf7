import Box from '@mui/material/Box';
import { Fade, horizontalScroll } from 'morvel-ui';
import { useCallback, useState } from 'react';
import { useInfiniteScroll } from '~/core/widgets/useInfiniteScroll';
import type { LiveComment } from '../stream/comments';
import { SendPointChip } from './SendPointChip';
import { SendPointCommentBubble } from './SendPointCommentBubble';

/** Attribute of elements that scroll sideways themselves: a swipe that begins in one doesn't move the overlay. */
export const ownSwipe = 'data-own-swipe';

/** How many gifts are rendered at first, and how many more each time the last one comes into view. */
const step = 40;

/** The stream's gifts, the first one at the right end, and the newest in view. A tap shows the comment that came with it. */
export function GiftStrip({ sendPoints }: { sendPoints: readonly LiveComment[] }) {
  const [selectedId, setSelectedId] = useState<string>();
  const select = useCallback(({ id }: LiveComment) => setSelectedId((before) => (before === id ? undefined : id)), []);
  const selected = sendPoints.find(({ id }) => id === selectedId);
  const [count, setCount] = useState(step);
  const more = useInfiniteScroll({
    end: count,
    hasNextPage: sendPoints.length > count,
    onFetchMore: () => setCount(count + step),
  });
  if (!sendPoints.length) return null;
  return (
    <>
      <Box {...{ [ownSwipe]: true }} sx={strip}>
        {sendPoints
          .slice(-count)
          .reverse()
          .map((gift) => (
            <SendPointChip key={gift.id} sendPoint={gift} selected={gift === selected} onClick={select} />
          ))}
        {sendPoints.length > count && <Box ref={more.ref} sx={{ flexShrink: 0, width: '1px' }} />}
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
  gap: 2,
  // Few gifts stand at the right end. With `justifyContent`, a longer strip couldn't be scrolled to its beginning.
  '& > :first-of-type': { ml: 'auto' },
  ...horizontalScroll,
} as const;

import Box from '@mui/material/Box';
import { useLayoutEffect, useRef, useState } from 'react';
import { styleMixins } from '~/core/frame/styleMixins';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';
import { LiveCommentRow } from './LiveCommentRow';
import { SendPointCommentBubble } from './SendPointCommentBubble';

interface LiveCommentListProps extends Partial<PagedList> {
  /** The newest one last. */
  comments: readonly LiveComment[];
  /** Makes a button of each comment that `isSelectable`. */
  onSelect?: (comment: LiveComment) => void;
  isSelectable?: (comment: LiveComment) => boolean;
}

/** How many comments are drawn at first, and how many more each time when the fan scrolls up to the last of them. */
const step = 60;

/** What is said on the stage, the newest at the bottom. Whoever reads further up comes back with the next comment. */
export function LiveCommentList({ comments, onSelect, isSelectable, ...paging }: LiveCommentListProps) {
  const { t } = useTranslator('postDetail');
  const { t: nameOf } = useTranslator('iconButton');
  const scroller = useRef<HTMLDivElement>(null);
  const newest = comments.at(-1);
  const points = newest && pointsOf(newest);

  // A long stream has thousands of comments. If all were drawn, each new one would make the browser lay out all of them.
  const [reach, setReach] = useState({ below: newest?.id, rows: step });
  const rows = reach.below === newest?.id ? reach.rows : step;
  const hasMoreHere = comments.length > rows;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new comment, not each drawing, brings the reader down
  useLayoutEffect(() => {
    // The list is upside down: its scrolling begins at the bottom.
    scroller.current?.scrollTo?.({ top: 0 });
  }, [newest?.id]);

  return (
    <>
      <Box component="section" aria-label={t('comment')} ref={scroller} tabIndex={comments.length ? 0 : undefined} sx={column}>
        <InfiniteList
          {...paging}
          hasNextPage={hasMoreHere || paging.hasNextPage}
          cursor={`${rows} ${paging.cursor}`}
          onFetchMore={async () => (hasMoreHere ? setReach({ below: newest?.id, rows: rows + step }) : paging.onFetchMore?.())}
          inverted
          nodes={comments
            .slice(-rows)
            .reverse()
            .map((comment) =>
              pointsOf(comment) === 0 ? (
                <LiveCommentRow key={comment.id} comment={comment} onClick={isSelectable?.(comment) ? onSelect : undefined} />
              ) : (
                <SendPointCommentBubble key={comment.id} sendPointComment={comment} />
              ),
            )}
          componentProps={list}
        />
      </Box>
      <Box role="status" sx={styleMixins.onlyHeard()}>
        {newest &&
          [newest.commenter?.displayName, points && `${nameOf('Point')} ${points}`, newest.content].filter(Boolean).join(' ')}
      </Box>
    </>
  );
}

const list = { spacing: 3 } as const;

const column = {
  display: 'flex',
  flexDirection: 'column-reverse',
  maxHeight: 312,
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  '& > *': { flexShrink: 0 },
  // The colours of a light page can't be read over the shade.
  '& [role=alert] *': { color: 'inherit', borderColor: 'currentColor' },
  ...styleMixins.hideScrollbar(),
} as const;

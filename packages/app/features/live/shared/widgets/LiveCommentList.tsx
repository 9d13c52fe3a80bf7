import Box from '@mui/material/Box';
import { useLayoutEffect, useRef, useState } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';
import { CommentAnnouncer } from './CommentAnnouncer';
import { LiveCommentRow } from './LiveCommentRow';
import { SendPointCommentBubble } from './SendPointCommentBubble';

interface LiveCommentListProps extends Partial<PagedList> {
  /** The newest one last. */
  comments: readonly LiveComment[];
  /** More comments come than anybody can read. */
  isCrowd: boolean;
  /** Makes a button of each comment that `isSelectable`. */
  onSelect?: (comment: LiveComment) => void;
  isSelectable?: (comment: LiveComment) => boolean;
}

/** About five comments are in view. In a crowd each update replaces all rows. */
const firstRows = 12;
/** How many more are rendered each time the fan scrolls up to the last one. */
const step = 60;

/** A stream's comments, the newest at the bottom. The next comment scrolls back down, even if the user is reading further up. */
export function LiveCommentList({ comments, isCrowd, onSelect, isSelectable, ...paging }: LiveCommentListProps) {
  const { t } = useTranslator('postDetail');
  const scroller = useRef<HTMLDivElement>(null);
  const newest = comments.at(-1);

  // A long stream has thousands of comments. If all were rendered, each new one would make the browser lay out all of them.
  const [rows, setRows] = useState(firstRows);
  const hasMoreHere = comments.length > rows;

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new comment scrolls down, not each render
  useLayoutEffect(() => {
    // The column is reversed: its scrolling begins at the bottom.
    scroller.current?.scrollTo?.({ top: 0 });
    setRows(firstRows);
  }, [newest?.id]);

  return (
    <>
      <Box component="section" aria-label={t('comment')} ref={scroller} tabIndex={comments.length ? 0 : undefined} sx={column}>
        <InfiniteList
          {...paging}
          hasNextPage={hasMoreHere || paging.hasNextPage}
          cursor={`${rows} ${paging.cursor}`}
          onFetchMore={async () => (hasMoreHere ? setRows(rows + step) : paging.onFetchMore?.())}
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
      <CommentAnnouncer comment={newest} isCrowd={isCrowd} />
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

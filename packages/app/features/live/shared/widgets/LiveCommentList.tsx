import Box from '@mui/material/Box';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { type LiveComment, pointsOf } from '../stream/comments';
import type { Talk } from '../stream/talk';
import { CommentAnnouncer } from './CommentAnnouncer';
import { LiveCommentRow } from './LiveCommentRow';
import { SendPointCommentBubble } from './SendPointCommentBubble';
import { useReading } from './useReading';

interface LiveCommentListProps extends Partial<PagedList> {
  /** The newest one last. */
  comments: readonly LiveComment[];
  talk: Pick<Talk, 'newest' | 'isCrowd' | 'isHeld'> & { setReading: (isReading: boolean) => void };
  /** Makes a button of each comment that `isSelectable`. */
  onSelect?: (comment: LiveComment) => void;
  isSelectable?: (comment: LiveComment) => boolean;
}

/** About five comments stand in view. In a crowd all that are drawn are others each second. */
const firstRows = 12;
/** How many more are drawn each time when the fan scrolls up to the last of them. */
const step = 60;

/**
 * What is said on the stage, the newest at the bottom. Whoever reads further up comes back with the next comment; in a crowd,
 * where it would come at once, they come back when they like.
 */
export function LiveCommentList({ comments, talk, onSelect, isSelectable, ...paging }: LiveCommentListProps) {
  const { t } = useTranslator('postDetail');
  const scroller = useRef<HTMLDivElement>(null);
  const reading = useReading(scroller, talk.setReading);
  const newest = comments.at(-1);

  // A long stream has thousands of comments. If all were drawn, each new one would make the browser lay out all of them.
  const [rows, setRows] = useState(firstRows);
  const hasMoreHere = comments.length > rows;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new comment, not each drawing, brings the reader down
  useLayoutEffect(() => {
    // The newest one may also have gone, with the fan who wrote it.
    if (talk.isHeld) return;
    // The list is upside down: its scrolling begins at the bottom.
    scroller.current?.scrollTo?.({ top: 0 });
    setRows(firstRows);
  }, [newest?.id]);

  return (
    <>
      <Box
        component="section"
        aria-label={t('comment')}
        ref={scroller}
        tabIndex={comments.length ? 0 : undefined}
        sx={column}
        {...reading}
      >
        <InfiniteList
          {...paging}
          hasNextPage={hasMoreHere || paging.hasNextPage}
          cursor={`${rows} ${paging.cursor}`}
          onFetchMore={async () => (hasMoreHere ? setRows(rows + step) : paging.onFetchMore?.())}
          inverted
          nodes={comments
            .slice(-rows)
            .reverse()
            .map((comment) => (
              <TalkRow
                key={comment.id}
                comment={comment}
                isCrowd={talk.isCrowd}
                onClick={isSelectable?.(comment) ? onSelect : undefined}
              />
            ))}
          componentProps={list}
        />
      </Box>
      <CommentAnnouncer comment={talk.isHeld ? talk.newest : newest} isCrowd={talk.isCrowd} />
    </>
  );
}

interface TalkRowProps {
  comment: LiveComment;
  isCrowd: boolean;
  onClick?: (comment: LiveComment) => void;
}

const TalkRow = memo(function TalkRow({ comment, isCrowd, onClick }: TalkRowProps) {
  // Where everything is new, nothing fades in. A row that stays while the crowd goes would else do so later.
  const [isSudden] = useState(isCrowd);
  return (
    <div style={isSudden ? { animation: 'none' } : undefined}>
      {pointsOf(comment) === 0 ? (
        <LiveCommentRow comment={comment} onClick={onClick} />
      ) : (
        <SendPointCommentBubble sendPointComment={comment} />
      )}
    </div>
  );
});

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

import Box from '@mui/material/Box';
import { useLayoutEffect, useRef } from 'react';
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

/** What is said on the stage, the newest at the bottom. Whoever reads further up comes back with the next comment. */
export function LiveCommentList({ comments, onSelect, isSelectable, ...paging }: LiveCommentListProps) {
  const { t } = useTranslator('postDetail');
  const scroller = useRef<HTMLDivElement>(null);
  const newest = comments.at(-1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new comment, not each drawing, brings the reader down
  useLayoutEffect(() => {
    // Here the bottom is where scrolling begins.
    scroller.current?.scrollTo?.({ top: 0 });
  }, [newest?.id]);

  return (
    <>
      <Box component="section" aria-label={t('comment')} ref={scroller} tabIndex={comments.length ? 0 : undefined} sx={column}>
        <InfiniteList
          {...paging}
          inverted
          nodes={comments
            .toReversed()
            .map((comment) =>
              pointsOf(comment) === 0 ? (
                <LiveCommentRow key={comment.id} comment={comment} onClick={isSelectable?.(comment) ? onSelect : undefined} />
              ) : (
                <SendPointCommentBubble key={comment.id} sendPointComment={comment} />
              ),
            )}
          componentProps={rows}
        />
      </Box>
      <Box role="status" sx={styleMixins.onlyHeard()}>
        {newest && `${newest.commenter?.displayName ?? ''} ${newest.content}`}
      </Box>
    </>
  );
}

const rows = { spacing: 3 } as const;

const column = {
  display: 'flex',
  flexDirection: 'column-reverse',
  maxHeight: 312,
  overflowY: 'auto',
  overscrollBehavior: 'contain',
  '& > *': { flexShrink: 0 },
  ...styleMixins.hideScrollbar(),
} as const;

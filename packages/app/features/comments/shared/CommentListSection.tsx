import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import { useRef } from 'react';
import { InfiniteList, type InfiniteListProps } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { CommentItem, type CommentItemProps } from './CommentItem';
import { CommentSkeleton } from './CommentSkeleton';
import { CommunityGuidelineNotice } from './CommunityGuidelineNotice';
import type { CommentRow } from './types';
import { useStableCommentActions } from './useStableCommentActions';

interface CommentListSectionProps
  extends Omit<CommentItemProps, 'comment' | 'index' | 'userId' | 'divider'>,
    Partial<PagedList>,
    Pick<InfiniteListProps, 'inverted'> {
  user?: { id: string; avatar?: { smallUri?: string | null } | null } | null;
  comments?: { edges?: readonly { node: CommentRow | object }[] | null } | null;
  commentCount?: number | null;
  hiddenHeader?: boolean;
  /** Leaves out the `CommunityGuidelineNotice`. */
  hiddenNotice?: boolean;
  /** Offers a button that jumps to the unread comments at the end. */
  offersUnread?: boolean;
  /** Called when the reader jumps there. */
  onJumpToUnread?: () => void;
  /** Shows a row that opens and closes the composer. */
  onToggleButtonComment?: () => void;
}

/** The list of comments with its heading, notice and buttons, but without the composer. */
export function CommentListSection(props: CommentListSectionProps) {
  const { user, comments, commentCount, hiddenHeader, hiddenNotice = true, offersUnread, onJumpToUnread } = props;
  const { onToggleButtonComment, loading, hasNextPage, cursor, onFetchMore, onRetry, inverted } = props;
  const { type, typeId, showReaction, hiddenReply, unreadIndex, rootCollectionId } = props;
  const { t } = useTranslator('postDetail');
  const actions = useStableCommentActions(props);
  const end = useRef<HTMLDivElement>(null);
  const row = { type, typeId, showReaction, hiddenReply, unreadIndex, rootCollectionId, ...actions };

  function jumpToUnread() {
    end.current?.scrollIntoView({ behavior: 'smooth', block: 'end' });
    onJumpToUnread?.();
  }

  return (
    <Box component="section" aria-label={t('comment')}>
      {!hiddenHeader && (
        <Stack direction="row" spacing={3} sx={{ alignItems: 'baseline', mb: 5 }}>
          <Typography variant="h4" component="h2">
            {t('comment')}
          </Typography>
          {Boolean(comments?.edges?.length) && <Typography component="span">{commentCount}</Typography>}
        </Stack>
      )}
      {!hiddenNotice && <CommunityGuidelineNotice />}
      {onToggleButtonComment && (
        <>
          <Button variant="text" fullWidth onClick={onToggleButtonComment} sx={{ justifyContent: 'flex-start', gap: 3, px: 0 }}>
            <Avatar src={user?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
            {t('sendComment')}
          </Button>
          <Divider sx={{ my: 5 }} />
        </>
      )}
      <InfiniteList
        nodes={comments?.edges?.map(({ node }, index) => {
          const comment = node as CommentRow;
          return <CommentItem key={comment.id} {...row} comment={comment} index={index} userId={user?.id ?? ''} divider />;
        })}
        componentProps={listProps}
        emptyMessage={t('emptyReplyMessage')}
        loadingComponent={<CommentSkeletons />}
        loading={loading}
        hasNextPage={hasNextPage}
        cursor={cursor}
        onFetchMore={onFetchMore}
        onRetry={onRetry}
        inverted={inverted}
      />
      <div ref={end} />
      {offersUnread && (
        <Box sx={floating}>
          <Button startIcon={<Icons.DownArrow color="inherit" />} onClick={jumpToUnread}>
            {t('unreadComments')}
          </Button>
        </Box>
      )}
    </Box>
  );
}

/** A comment whose author has left is rendered as an empty row, which must take up no spacing. */
const listProps = { spacing: 5, sx: { '& > :has(> :empty)': { display: 'none' } } };

const CommentSkeletons = () => (
  <Stack spacing={5}>
    <CommentSkeleton divider />
    <CommentSkeleton divider />
    <CommentSkeleton divider />
  </Stack>
);

/**
 * 12 px above the bottom of the viewport, without taking up space. It reaches down into the page's margin below the list, or it
 * would cover the buttons of the newest comment.
 */
const floating = {
  position: 'sticky',
  bottom: 20,
  transform: 'translateY(8px)',
  zIndex: 1,
  display: 'flex',
  justifyContent: 'center',
  alignItems: 'flex-end',
  height: 0,
} as const;

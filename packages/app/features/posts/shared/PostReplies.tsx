/*
 * Passes the replies held in the state of `usePostDetail` to the shared comment list, with
 * replying hidden.
 */
import Box from '@mui/material/Box';
import { CommentListSection } from '~/features/comments/shared/CommentListSection';
import type { CommentActions } from '~/features/comments/shared/types';
import type { usePostDetail } from './usePostDetail';

/**
 * The state type is derived from the hook, so a change to its result is type-checked here too.
 * Props written after the spreads win over equal names in `list`.
 */
interface PostRepliesProps
  extends Pick<ReturnType<typeof usePostDetail>, 'state'>,
    Pick<CommentActions, 'onDeleteComment' | 'onReportUser' | 'onBlockUser' | 'onLikeOrUnlikeComment'> {}

/** The replies to a post, which have no replies of their own. */
export const PostReplies = ({ state: { list, replies, post, user }, ...actions }: PostRepliesProps) => (
  <Box sx={{ px: 5, py: 6 }}>
    <CommentListSection
      {...list}
      {...actions}
      comments={replies}
      commentCount={post?.replyCount}
      user={user}
      showReaction
      hiddenReply
    />
  </Box>
);

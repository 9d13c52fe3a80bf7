import { useStableActions } from '~/core/screen/useStableActions';
import type { CommentActions } from './types';

/**
 * Picks the actions on a comment from a list's props, and keeps them the same functions. Otherwise each change would rerender all
 * rows.
 */
export const useStableCommentActions = ({
  onDeleteComment,
  onReportUser,
  onBlockUser,
  onLikeOrUnlikeComment,
  onReplyToReply,
  onClickReply,
}: CommentActions): CommentActions =>
  useStableActions({ onDeleteComment, onReportUser, onBlockUser, onLikeOrUnlikeComment, onReplyToReply, onClickReply });

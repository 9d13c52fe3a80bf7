import { useStableActions } from '~/core/screen/useStableActions';
import type { CommentActions } from './types';

/**
 * Picks the actions on a comment from a list's properties, and keeps them the same functions: else each change would redraw all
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

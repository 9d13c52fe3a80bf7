import { useSteady } from '../screen/useSteady';
import type { CommentActions } from './types';

/**
 * Picks the actions on a comment from a list's properties, and keeps them the same functions: else each change would redraw all
 * rows.
 */
export const useSteadyActions = ({
  onDeleteComment,
  onReportUser,
  onBlockUser,
  onLikeOrUnlikeComment,
  onReplyToReply,
  onClickReply,
}: CommentActions): CommentActions =>
  useSteady({ onDeleteComment, onReportUser, onBlockUser, onLikeOrUnlikeComment, onReplyToReply, onClickReply });

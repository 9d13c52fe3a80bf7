import { useSteady } from '../screen/useSteady';
import type { CommentActions } from './types';

/** What can be done with a comment, out of all that the list was given. */
export const useSteadyActions = ({
  onDeleteComment,
  onReportUser,
  onBlockUser,
  onLikeOrUnlikeComment,
  onReplyToReply,
  onClickReply,
}: CommentActions): CommentActions =>
  useSteady({ onDeleteComment, onReportUser, onBlockUser, onLikeOrUnlikeComment, onReplyToReply, onClickReply });

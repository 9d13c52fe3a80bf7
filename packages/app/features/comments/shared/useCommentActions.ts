import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useRowAction } from '~/core/forms/useRowAction';
import { useMessage } from '~/core/messages/useMessage';
import { useMutation } from '~/data/client/useMutation';
import { BlockUserDocument } from './BlockUser.generated';
import { openReportForm } from './openReportForm';
import { scrollToSentComment } from './scrollToSentComment';
import type { CommentLike } from './types';
import type { CommentFormValues } from './useCommentForm';

type CommentEvent = 'click_sendComment' | 'click_deleteComment' | 'click_likeComment' | 'click_unlikeComment';

interface CommentActionsOptions {
  /** The mutations: `useCommunityComments` has them for threads, items and missions. */
  send: (values: CommentFormValues) => Promise<{ data: object }>;
  remove: (commentId: string) => Promise<unknown>;
  sendLike: (like: CommentLike) => Promise<unknown>;
  /** Called when a like fails. Without it the heart goes back to what it was, and no error is shown. */
  onLikeFailed?: (error: unknown) => void;
  /** Refetches the list after a user in it has been blocked. */
  refetch: () => Promise<unknown>;
  /** What the report form calls these comments. */
  contentType: string;
  /** Called after each action that succeeded. */
  onDone?: (event: CommentEvent) => void;
}

/**
 * What a fan does with comments, for the composer and `CommentListSection`. The composer shows why sending failed; all other
 * failures are shown here.
 */
export function useCommentActions(options: CommentActionsOptions) {
  const { send, remove, sendLike, onLikeFailed, refetch, contentType, onDone } = options;
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const [block] = useMutation(BlockUserDocument);
  const runRowAction = useRowAction();

  function showAndRethrow(error: unknown): never {
    showError(error);
    throw error;
  }

  return {
    async onReply(values: CommentFormValues) {
      const answer = await send(values);
      onDone?.('click_sendComment');
      scrollToSentComment(answer);
    },

    async onDeleteComment(commentId: string) {
      await remove(commentId).catch(showAndRethrow);
      onDone?.('click_deleteComment');
    },

    onLikeOrUnlikeComment: (like: CommentLike) =>
      runRowAction(like.commentId, async () => {
        try {
          await sendLike(like);
          onDone?.(like.isLike ? 'click_unlikeComment' : 'click_likeComment');
        } catch (error) {
          if (!like.isLike) onLikeFailed?.(error);
        }
      }),

    onReportUser: (contentId: string, userId: string, accountId: string) =>
      openReportForm({ email: user?.email ?? '', contentType, contentId, userId, accountId }).catch(showAndRethrow),

    async onBlockUser(userId: string) {
      await block({ variables: { id: userId } }).catch(showAndRethrow);
      // Blocking has succeeded, even if the old list stays for now.
      await refetch().catch(() => undefined);
    },
  };
}

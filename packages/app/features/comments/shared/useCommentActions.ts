import { useRef } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useOneForEach } from '~/core/forms/useOneForEach';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { isGone } from './isGone';
import { openReportForm } from './openReportForm';
import type { CommentLike, CommentList } from './types';
import { useBlockUser } from './useBlockUser';
import type { CommentFormValues } from './useCommentForm';
import { useSendOnce } from './useSendOnce';

export type CommentEvent = 'click_sendComment' | 'click_deleteComment' | 'click_likeComment' | 'click_unlikeComment';

interface CommentActionsOptions {
  /** The comments on display. */
  comments: CommentList;
  /** See `useSendOnce`. */
  answeredId?: string;
  /** Their mutations, with the request's id: `useCommunityComments` has them for threads, items and missions. */
  send: (values: CommentFormValues, requestId: string) => Promise<unknown>;
  remove: (commentId: string, requestId: string) => Promise<unknown>;
  sendLike: (like: CommentLike) => Promise<unknown>;
  /** Called when a like fails. Without it the heart goes back to what it was, and no error is shown. */
  onLikeFailed?: (error: unknown) => void;
  /** Asks the server for the newest `limit` comments, to learn whether an act without an answer was done. */
  readAgain: (limit: number) => Promise<CommentList>;
  /** Replaces the list, once somebody in it is blocked. */
  refetch: () => Promise<unknown>;
  /** What the report form calls these comments. */
  contentType: string;
  /** After each act that succeeded. */
  onDone?: (event: CommentEvent) => void;
}

/** The longest page that the API gives. */
const longestPage = 100;

/**
 * What a fan does with comments, for the composer and `CommentListSection`. An act rejects only if it wasn't done: after a lost
 * answer the comments are read again. The composer shows why sending failed; all other failures are shown here.
 */
export function useCommentActions(options: CommentActionsOptions) {
  const { comments, answeredId, send, remove, sendLike, onLikeFailed, readAgain, refetch, contentType, onDone } = options;
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const block = useBlockUser();
  const oneForEach = useOneForEach();
  const removed = useRef(new Set<string>());
  // A few more than there were: others may have written meanwhile.
  const readNow = () => readAgain(Math.min((comments?.edges?.length ?? 0) + 10, longestPage));
  const sendOnce = useSendOnce({ comments, answeredId, send, readNow });

  const removeOnce = useSettle({
    async act(commentId: string, requestId) {
      await remove(commentId, requestId);
      removed.current.add(commentId);
    },
    // Nobody brings a comment back, and the newest ones can't tell of an old one.
    isDone: async (commentId) => removed.current.has(commentId) || isGone(commentId, comments, await readNow()),
  });

  function tell(error: unknown): never {
    showError(error);
    throw error;
  }

  return {
    async onReply(values: CommentFormValues) {
      await sendOnce(values);
      onDone?.('click_sendComment');
    },

    async onDeleteComment(commentId: string) {
      await removeOnce(commentId).catch(tell);
      onDone?.('click_deleteComment');
    },

    onLikeOrUnlikeComment: (like: CommentLike) =>
      oneForEach(like.commentId, async () => {
        try {
          await sendLike(like);
          onDone?.(like.isLike ? 'click_unlikeComment' : 'click_likeComment');
        } catch (error) {
          if (!like.isLike) onLikeFailed?.(error);
        }
      }),

    onReportUser: (contentId: string, userId: string, accountId: string) =>
      openReportForm({ email: user?.email ?? '', contentType, contentId, userId, accountId }).catch(tell),

    async onBlockUser(userId: string) {
      await block(userId).catch(tell);
      // Blocking has succeeded, even if the old list stays for now.
      await refetch().catch(() => undefined);
    },
  };
}

/*
 * Builds the server calls for replies and hands them to the shared comment actions. A new reply
 * carries the postId of its post, while deleting and liking need just the reply's own id. The
 * refetch of the post's query is passed through for the shared hook to use.
 */
import { useMutation } from '~/data/client/useMutation';
import { type CommentLike, toOptimisticLike } from '~/features/comments/shared/types';
import { useCommentActions } from '~/features/comments/shared/useCommentActions';
import { LikePostReplyDocument, UnlikePostReplyDocument } from './likePostReply.generated';
import { DeletePostReplyDocument, ReplyPostDocument } from './ReplyPost.generated';

interface PostRepliesOptions {
  postId: string;
  refetch: () => Promise<unknown>;
}

/** The actions on the replies to a post: sending, deleting, liking, reporting, and blocking their authors. */
export function usePostReplies({ postId, refetch }: PostRepliesOptions) {
  const [reply] = useMutation(ReplyPostDocument);
  const [remove] = useMutation(DeletePostReplyDocument);
  const [like] = useMutation(LikePostReplyDocument);
  const [unlike] = useMutation(UnlikePostReplyDocument);

  // Here isLike is the state before the change: true sends unlike, false sends like. That is the
  // reverse of the liked flag in useLikePost, which names the wanted state.
  function sendLike(change: CommentLike) {
    const variables = { id: change.commentId };
    const expected = { __typename: 'PostReply' as const, ...toOptimisticLike(change) };
    return change.isLike
      ? unlike({ variables, optimisticResponse: () => ({ unlikePostReply: expected }) })
      : like({ variables, optimisticResponse: () => ({ likePostReply: expected }) });
  }

  return useCommentActions({
    send: ({ content }) => reply({ variables: { replyPostInputs: { postId, content } } }),
    remove: (deletePostReplyId) => remove({ variables: { deletePostReplyId } }),
    sendLike,
    refetch,
    contentType: 'post-replies',
  });
}

import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { type CommentLike, type CommentList, expectedLike } from '~/features/comments/shared/types';
import { useCommentActions } from '~/features/comments/shared/useCommentActions';
import { LikePostReplyDocument, UnlikePostReplyDocument } from './likePostReply.generated';
import type { PostDetailDocument } from './PostDetail.generated';
import { DeletePostReplyDocument, ReplyPostDocument } from './ReplyPost.generated';

interface PostRepliesOptions {
  document: typeof PostDetailDocument;
  postId: string;
  replies: CommentList;
  refetch: () => Promise<unknown>;
}

/** What fans answer to a post, and do with the answers. */
export function usePostReplies({ document, postId, replies, refetch }: PostRepliesOptions) {
  const [reply] = useMutation(ReplyPostDocument);
  const [remove] = useMutation(DeletePostReplyDocument);
  const [like] = useMutation(LikePostReplyDocument);
  const [unlike] = useMutation(UnlikePostReplyDocument);
  const client = useGraphqlClient();

  function sendLike(change: CommentLike) {
    const variables = { id: change.commentId };
    const expected = { __typename: 'PostReply' as const, ...expectedLike(change) };
    return change.isLike
      ? unlike({ variables, optimisticResponse: () => ({ unlikePostReply: expected }) })
      : like({ variables, optimisticResponse: () => ({ likePostReply: expected }) });
  }

  return useCommentActions({
    comments: replies,
    send: ({ content }, requestId) => reply({ variables: { replyPostInputs: { postId, content } }, requestId }),
    remove: (deletePostReplyId, requestId) => remove({ variables: { deletePostReplyId }, requestId }),
    sendLike,
    async readAgain(limit) {
      const variables = { postId, pageInput: { limit } };
      const { data } = await client.query({ query: document, variables, fetchPolicy: 'network-only' });
      return data?.post?.replies;
    },
    refetch,
    contentType: 'post-replies',
  });
}

import { useCallback } from 'react';
import { useMutation } from '~/data/client/useMutation';
import { type OptimisticLike, useLike } from '~/features/comments/shared/useLike';
import { LikeCommentDocument, UnlikeCommentDocument } from './LikeComment.generated';

/** Likes a comment in the feed, or takes the like back. Unlike other likes, this one needn't say what the comment is about. */
export function useLikeComment() {
  const [like] = useMutation(LikeCommentDocument);
  const [unlike] = useMutation(UnlikeCommentDocument);

  return useLike(
    useCallback(
      (liked: boolean, expected: OptimisticLike) => {
        const comment = { __typename: 'Comment' as const, ...expected };
        return liked
          ? like({ variables: { likeCommentId: comment.id }, optimisticResponse: () => ({ likeComment: comment }) })
          : unlike({ variables: { unlikeCommentId: comment.id }, optimisticResponse: () => ({ unlikeComment: comment }) });
      },
      [like, unlike],
    ),
  );
}

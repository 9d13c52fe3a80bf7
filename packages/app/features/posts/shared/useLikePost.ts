/*
 * Sends a like on a post, or its removal, through one callback that the shared like hook runs.
 */
import { useCallback } from 'react';
import { useMutation } from '~/data/client/useMutation';
import { type OptimisticLike, useLike } from '~/features/comments/shared/useLike';
import { LikePostDocument, UnlikePostDocument } from './LikePost.generated';

/** Likes a post, or takes the like back. */
export function useLikePost() {
  const [like] = useMutation(LikePostDocument);
  const [unlike] = useMutation(UnlikePostDocument);

  return useLike(
    useCallback(
      (liked: boolean, expected: OptimisticLike) => {
        // The cache finds an object by __typename together with id, so the expected values need
        // both to reach the post on screen.
        const post = { __typename: 'Post' as const, ...expected };
        return liked
          ? like({ variables: { likePostPostId: post.id }, optimisticResponse: () => ({ likePost: post }) })
          : unlike({ variables: { unlikePostPostId: post.id }, optimisticResponse: () => ({ unlikePost: post }) });
      },
      [like, unlike],
    ),
  );
}

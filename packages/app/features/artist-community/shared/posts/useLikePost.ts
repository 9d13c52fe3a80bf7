import { useCallback, useRef } from 'react';
import { expectedLike } from '~/core/comments/types';
import { useMutation } from '~/data/client/useMutation';
import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';
import { LikePostDocument } from '~/data/documents/LikePost.generated';
import { UnlikePostDocument } from '~/data/documents/UnlikePost.generated';

export type LikablePost = Pick<PostBoxFragment, 'id' | 'isLike' | 'likeCount'>;

/** Likes a post, or takes the like back. The function stays the same, so that a list draws one card again and not all. */
export function useLikePost() {
  const [like] = useMutation(LikePostDocument);
  const [unlike] = useMutation(UnlikePostDocument);
  const running = useRef(new Set<string>());

  return useCallback(
    async ({ id, isLike, likeCount }: LikablePost) => {
      // Two answers could overtake each other, and the heart would show the wrong one.
      if (running.current.has(id)) return;
      running.current.add(id);
      const change = { commentId: id, isLike: isLike ?? false, likeCount: likeCount ?? 0 };
      const expected = { __typename: 'Post' as const, ...expectedLike(change) };
      try {
        if (isLike) await unlike({ variables: { unlikePostPostId: id }, optimisticResponse: () => ({ unlikePost: expected }) });
        else await like({ variables: { likePostPostId: id }, optimisticResponse: () => ({ likePost: expected }) });
      } catch {
        // The heart is as it was before.
      } finally {
        running.current.delete(id);
      }
    },
    [like, unlike],
  );
}

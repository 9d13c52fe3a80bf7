import { useCallback } from 'react';
import { useRowAction } from '~/core/forms/useRowAction';
import { toOptimisticLike } from './types';

export interface Likable {
  id: string;
  isLike?: boolean | null;
  likeCount?: number | null;
}

export type OptimisticLike = ReturnType<typeof toOptimisticLike>;

/** Likes something, or takes the like back. The function stays the same as long as `send` does, for the rows of long lists. */
export function useLike(send: (liked: boolean, expected: OptimisticLike) => Promise<unknown>) {
  const runRowAction = useRowAction();
  return useCallback(
    ({ id, isLike, likeCount }: Likable) => {
      const expected = toOptimisticLike({ commentId: id, isLike: isLike ?? false, likeCount: likeCount ?? 0 });
      // After a failure the heart is as it was before.
      return runRowAction(id, () => send(!isLike, expected).catch(() => undefined));
    },
    [send, runRowAction],
  );
}

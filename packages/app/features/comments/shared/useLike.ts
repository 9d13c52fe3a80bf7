import { useCallback, useRef } from 'react';
import { expectedLike } from './types';

export interface Likable {
  id: string;
  isLike?: boolean | null;
  likeCount?: number | null;
}

export type ExpectedLike = ReturnType<typeof expectedLike>;

/** Likes something, or takes the like back. The function stays the same as long as `send` does, for the rows of long lists. */
export function useLike(send: (liked: boolean, expected: ExpectedLike) => Promise<unknown>) {
  const running = useRef(new Set<string>());

  return useCallback(
    async ({ id, isLike, likeCount }: Likable) => {
      // Two answers could overtake each other, and the heart would show the wrong one.
      if (running.current.has(id)) return;
      running.current.add(id);
      try {
        await send(!isLike, expectedLike({ commentId: id, isLike: isLike ?? false, likeCount: likeCount ?? 0 }));
      } catch {
        // The heart is as it was before.
      } finally {
        running.current.delete(id);
      }
    },
    [send],
  );
}

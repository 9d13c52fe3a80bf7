import type { Likable } from '../world/likes.ts';
import type { Context } from './context.ts';

/** The fields that tell of likes, for each type that has them. */
export const likeFields = {
  isLike: ({ likedBy = [] }: Likable, _: unknown, { account }: Context) => Boolean(account && likedBy.includes(account.id)),
  likeCount: ({ likedBy = [] }: Likable) => likedBy.length,
};

import type { Likable } from '../world/likes.ts';
import type { Context } from './context.ts';

/** The resolvers of `isLike` and `likeCount`, for each type that can be liked. */
export const likeFields = {
  isLike: ({ likedBy = [] }: Likable, _: unknown, { account }: Context) => Boolean(account && likedBy.includes(account.id)),
  likeCount: ({ likedBy = [] }: Likable) => likedBy.length,
};

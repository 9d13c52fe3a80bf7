/*
 * Resolves follows and blocks for GraphQL on top of the follow records in the world modules.
 * Mutations settle who the viewer is and whether the target exists before they change a record.
 * The fields of users and artists read the same records for the current account, so a later query
 * shows what a mutation did.
 */
import { block, type Follow, follow, followId, follows } from '../world/follows.ts';
import { type Artist, artists, hasBlocked, type User, users } from '../world/people.ts';
import { type Resolvers, viewer, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { notAllowed, notFound } from './refusal.ts';

function requireArtist(id: string) {
  const artist = artists.get(id);
  if (!artist) throw notFound();
  return artist;
}

export const followResolvers: Resolvers = {
  User: {
    // Another person's list is null rather than empty. Without an account the comparison fails
    // too, so a signed-out viewer gets null.
    organizationFollowees: ({ id }: User, { pageInput }: { pageInput?: PageInput }, { account }) =>
      id === account?.id
        ? page(
            follows.where(({ userId }) => userId === id),
            pageInput,
            { by: ({ createdAt }) => createdAt },
          )
        : null,
  },

  Artist: {
    follower: ({ id }: Artist, _: unknown, { account }) => follows.get(followId(account?.id, id)) ?? null,
    isBlocked: ({ id }: Artist, _: unknown, { account }) => hasBlocked(account?.id, id),
  },

  Follower: {
    artist: ({ artistId }: Follow) => artists.get(artistId),
    user: ({ userId }: Follow) => users.get(userId),
  },

  Mutation: {
    follow: (_: unknown, { artistId }: { artistId: string }, context) => follow(viewerId(context), requireArtist(artistId).id),

    /** Returns the removed follow, or one with the same id if there was none. */
    unfollow(_: unknown, { artistId }: { artistId: string }, context) {
      const userId = viewerId(context);
      const id = followId(userId, requireArtist(artistId).id);
      // The record must be read before it is deleted, as it is the answer. The substitute has no
      // `createdAt`.
      const ended = follows.get(id) ?? { id, userId, artistId };
      follows.delete(id);
      return ended;
    },

    blockUser(_: unknown, { id }: { id: string }, context) {
      const fan = viewer(context);
      // The id may be a fan's or an artist's, so it is refused only if both lookups find nothing.
      if (!users.get(id) && !artists.get(id)) throw notFound();
      if (id === fan.id) throw notAllowed();
      return block(fan.id, id);
    },
  },
};

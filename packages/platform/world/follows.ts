import { now } from './clock.ts';
import { onAccountDeleted, users } from './people.ts';
import { type Row, table } from './store.ts';

/** A fan who follows an artist. Its id is "FAN:ARTIST", so that a second follow changes nothing. */
export interface Follow extends Row {
  userId: string;
  artistId: string;
  createdAt: number;
}

export const follows = table<Follow>('Follower');

export const followId = (userId: string | undefined, artistId: string) => `${userId}:${artistId}`;

export const isFollowing = (userId: string | undefined, artistId: string) => Boolean(follows.get(followId(userId, artistId)));

/** Makes a fan follow an artist. If they do already, the artist keeps their position in the fan's list. */
export function follow(userId: string, artistId: string): Follow {
  const id = followId(userId, artistId);
  return follows.get(id) ?? follows.put({ id, userId, artistId, createdAt: now() });
}

/** The number of followers by artist. */
export function countFollowers(): Map<string, number> {
  const counts = new Map<string, number>();
  for (const { artistId } of follows.all()) counts.set(artistId, (counts.get(artistId) ?? 0) + 1);
  return counts;
}

/** Blocks an author for a fan, and unfollows them. */
export function block(userId: string, authorId: string) {
  follows.delete(followId(userId, authorId));
  const blocked = users.get(userId)?.blockedUsers ?? [];
  return users.patch(userId, { blockedUsers: [...new Set([...blocked, authorId])] });
}

onAccountDeleted((userId) => {
  for (const { id } of follows.where((each) => each.userId === userId)) follows.delete(id);
});

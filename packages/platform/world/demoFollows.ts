import { minute } from './clock.ts';
import { fanIds } from './fans.ts';
import { followId, follows } from './follows.ts';
import { artists, users } from './people.ts';

/** Artists in the order of their numbers, the first with the most followers; the newest has none yet. */
export function fillFollows(start: number) {
  const ids = artists.all().map(({ id }) => id);
  const follow = (userId: string, artistId: string, index: number) =>
    follows.put({ id: followId(userId, artistId), userId, artistId, createdAt: start - (index + 1) * minute });

  ids.forEach((artistId, index) => {
    const followerCount = Math.max(0, Math.round(fanIds.length * (1 - index / 44)));
    for (const userId of fanIds.slice(0, followerCount)) follow(userId, artistId, index);
  });
  ids
    .filter((id) => id !== 'artist-9')
    .slice(0, 35)
    .forEach((artistId, index) => follow('user-rich', artistId, index));
  for (const userId of ['user-edge', 'user-other']) follow(userId, 'artist-1', 0);
  if (ids.includes('artist-9')) users.patch('user-rich', { blockedUsers: ['artist-9'] });
}

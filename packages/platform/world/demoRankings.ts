import { day } from './clock.ts';
import { rankedFanIds } from './fans.ts';
import { artists, hasSeveralArtists } from './people.ts';
import { periodIdOf, rankedFans, rankings, type RankingPeriodType } from './rankings.ts';

const fanCount = 130;

/** Those who don't move from one month to the next: place now, and before. */
const known: Record<number, [userId: string, previousRank: number]> = {
  2: ['user-rich', 5],
  7: ['user-other', 7],
  120: ['user-edge', 90],
};

/** New in the ranking, where they were, fallen, risen. */
const earlierRank = (place: number) => [null, place, Math.max(place - 3, 1), place + 2][place % 4] ?? null;

/** Fills places 1 to `count`; the tenth and the eleventh have the same points. */
function fillPeriod(rankingId: string, type: RankingPeriodType, count: number) {
  const periodId = periodIdOf(rankingId, type);
  const [highest, step] = type === 'monthly' ? [13_100, 100] : [98_250, 750];
  // Another order for the total, so that nobody takes one for the other.
  const others = type === 'monthly' ? rankedFanIds : rankedFanIds.slice(5);
  let next = 0;
  for (let place = 1; place <= count; place += 1) {
    const [userId = others[next++] as string, previousRank = earlierRank(place)] = known[place] ?? [];
    const point = highest - (place === 11 ? 10 : place) * step;
    rankedFans.put({ id: `${periodId}:${userId}`, rankingId, periodId, userId, point, previousRank });
  }
}

export function fillRankings(start: number) {
  artists.all().forEach((artist, place) => {
    const id = `ranking-${artist.id}`;
    const createdAt = start - (180 - place) * day;
    // Newest first, a whole page of the list has none to show.
    const isActive = !hasSeveralArtists() || place < artists.all().length - 20;
    rankings.put({ id, artistId: artist.id, status: isActive ? 'active' : 'inactive', createdAt, updatedAt: start });
    for (const type of ['monthly', 'yearly'] as const) fillPeriod(id, type, artist.id === 'artist-1' ? fanCount : place % 6);
  });
}

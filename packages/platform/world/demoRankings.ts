import { day } from './clock.ts';
import { rankedFanIds } from './fans.ts';
import { artists, hasSeveralArtists } from './people.ts';
import { periodIdOf, type RankingPeriodType, rankedFans, rankings } from './rankings.ts';

/** How many fans the first artist's rankings have. */
const fanCount = 130;

/** Where the demo accounts stand with the first artist, and where they stood before. */
const places: Record<string, number> = { 'user-rich': 2, 'user-other': 7, 'user-edge': 120 };
const earlierPlaces: Record<string, number> = { 'user-rich': 5, 'user-other': 7, 'user-edge': 90 };

/** New in the ranking, where they were, fallen, risen. */
const earlierRank = (place: number) => [null, place, Math.max(place - 3, 1), place + 2][place % 4] ?? null;

/** The demo accounts at their places among others. */
function lineUp(others: string[]) {
  const fans = others.slice(0, fanCount - Object.keys(places).length);
  for (const [userId, place] of Object.entries(places)) fans.splice(place - 1, 0, userId);
  return fans;
}

/** Best first; the tenth and the eleventh have the same points. */
function fillPeriod(
  rankingId: string,
  type: RankingPeriodType,
  fans: string[],
  step: number,
  earlier: Record<string, number> = {},
) {
  const periodId = periodIdOf(rankingId, type);
  fans.forEach((userId, index) => {
    const place = index + 1;
    const point = (fanCount + 1 - (place === 11 ? 10 : place)) * step;
    const previousRank = earlier[userId] ?? earlierRank(place);
    rankedFans.put({ id: `${periodId}:${userId}`, rankingId, periodId, userId, point, previousRank });
  });
}

export function fillRankings(start: number) {
  const ranked = artists.where(({ id }) => hasSeveralArtists() || id === 'artist-1');
  ranked.forEach((artist, order) => {
    const id = `ranking-${artist.id}`;
    const createdAt = start - (180 - order) * day;
    // Newest first: one that hasn't begun, two to show, and then for a whole page none.
    const place = ranked.length - order;
    const isActive = !hasSeveralArtists() || place === 2 || place === 3 || place > 22;
    rankings.put({ id, artistId: artist.id, status: isActive ? 'active' : 'inactive', createdAt, updatedAt: start });

    if (artist.id === 'artist-1') {
      fillPeriod(id, 'monthly', lineUp(rankedFanIds), 100, earlierPlaces);
      // Others lead the total, so that nobody takes one for the other.
      fillPeriod(id, 'yearly', lineUp(rankedFanIds.slice(5)), 750, earlierPlaces);
      return;
    }
    const fans = [...rankedFanIds.slice(order, order + (order % 6)), ...(order % 4 ? ['user-rich'] : [])];
    fillPeriod(id, 'monthly', fans, 10 + order);
    fillPeriod(id, 'yearly', fans, 80 + order);
  });
}

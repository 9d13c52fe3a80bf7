import { day } from './clock.ts';
import { rankedFanIds } from './fans.ts';
import { artists, hasSeveralArtists } from './people.ts';
import { periodIdOf, type RankingPeriodType, rankedFans, rankings } from './rankings.ts';

/** How many fans the first artist's rankings have. */
const fanCount = 130;

/** The demo accounts' ranks with the first artist, and their previous ones. */
const demoRanks: Record<string, number> = { 'user-rich': 2, 'user-other': 7, 'user-edge': 120 };
const demoPreviousRanks: Record<string, number> = { 'user-rich': 5, 'user-other': 7, 'user-edge': 90 };

/** The previous rank of other fans. In turn, they are new in the ranking, unchanged, fallen and risen. */
const makePreviousRank = (rank: number) => [null, rank, Math.max(rank - 3, 1), rank + 2][rank % 4] ?? null;

/** Inserts the demo accounts at their ranks among other fans. */
function insertDemoAccounts(others: string[]) {
  const fans = others.slice(0, fanCount - Object.keys(demoRanks).length);
  for (const [userId, rank] of Object.entries(demoRanks)) fans.splice(rank - 1, 0, userId);
  return fans;
}

/** Best first; the tenth and the eleventh have the same points. */
function fillPeriod(
  rankingId: string,
  type: RankingPeriodType,
  fans: string[],
  step: number,
  previousRanks: Record<string, number> = {},
) {
  const periodId = periodIdOf(rankingId, type);
  fans.forEach((userId, index) => {
    const rank = index + 1;
    const point = (fanCount + 1 - (rank === 11 ? 10 : rank)) * step;
    const previousRank = previousRanks[userId] ?? makePreviousRank(rank);
    rankedFans.put({ id: `${periodId}:${userId}`, rankingId, periodId, userId, point, previousRank });
  });
}

export function fillRankings(start: number) {
  const ranked = artists.where(({ id }) => hasSeveralArtists() || id === 'artist-1');
  ranked.forEach((artist, order) => {
    const id = `ranking-${artist.id}`;
    const createdAt = start - (180 - order) * day;
    // Newest first: one inactive, two active, and then a whole page of inactive ones.
    const position = ranked.length - order;
    const isActive = !hasSeveralArtists() || position === 2 || position === 3 || position > 22;
    rankings.put({ id, artistId: artist.id, status: isActive ? 'active' : 'inactive', createdAt, updatedAt: start });

    if (artist.id === 'artist-1') {
      fillPeriod(id, 'monthly', insertDemoAccounts(rankedFanIds), 100, demoPreviousRanks);
      // Other fans lead the yearly ranking, so that the two can't be confused.
      fillPeriod(id, 'yearly', insertDemoAccounts(rankedFanIds.slice(5)), 750, demoPreviousRanks);
      return;
    }
    const fans = [...rankedFanIds.slice(order, order + (order % 6)), ...(order % 4 ? ['user-rich'] : [])];
    fillPeriod(id, 'monthly', fans, 10 + order);
    fillPeriod(id, 'yearly', fans, 80 + order);
  });
}

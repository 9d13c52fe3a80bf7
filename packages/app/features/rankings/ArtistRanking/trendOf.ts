export type Trend = 'same' | 'up' | 'down';

/** How a fan's rank has changed. A new one counts as risen; without a rank there is no trend. */
export function trendOf(rank: number | null | undefined, previousRank: number | null | undefined): Trend | undefined {
  if (!rank) return undefined;
  if (previousRank === rank) return 'same';
  return !previousRank || previousRank > rank ? 'up' : 'down';
}

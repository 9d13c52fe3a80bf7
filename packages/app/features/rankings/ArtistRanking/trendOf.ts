export type Trend = 'same' | 'up' | 'down';

/** How a fan's place has changed; whoever has come new has risen. Nothing without a rank. */
export function trendOf(rank: number | null | undefined, previousRank: number | null | undefined): Trend | undefined {
  if (!rank) return undefined;
  if (previousRank === rank) return 'same';
  return !previousRank || previousRank > rank ? 'up' : 'down';
}

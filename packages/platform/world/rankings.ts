import { onAccountDeleted } from './people.ts';
import { type Row, table } from './store.ts';

export type RankingPeriodType = 'monthly' | 'yearly';

/** An artist's ranking of fans, who earn points with that artist. */
export interface Ranking extends Row {
  artistId: string;
  status: 'active' | 'inactive';
  createdAt: number;
  updatedAt: number;
}

/** A fan's place in one period of a ranking. */
export interface RankedFan extends Row {
  rankingId: string;
  periodId: string;
  userId: string;
  point: number;
  previousRank: number | null;
}

export const rankings = table<Ranking>('Ranking');
export const rankedFans = table<RankedFan>('RankingUser');

export const periodIdOf = (rankingId: string, type: RankingPeriodType) => `${rankingId}:${type}`;

/** All fans in a period, also those who rank too low for the list. */
export const fansInPeriod = (periodId: string) => rankedFans.where((fan) => fan.periodId === periodId);

interface Ranked {
  point: number;
}

/** Equal points share a rank. */
export const rankAmong = (rows: readonly Ranked[], { point }: Ranked) => 1 + rows.filter((other) => other.point > point).length;

onAccountDeleted((userId) => {
  for (const { id } of rankedFans.where((fan) => fan.userId === userId)) rankedFans.delete(id);
});

/*
 * Reduces ranking edges to the few fields that a rank badge needs, keeping only active rankings
 * and their order. Undefined input stays undefined, so callers can tell it from an empty list.
 */
import type { RankingBaseConnectionFragment } from '~/data/documents/fragments/RankingBaseConnection.generated';
import { RankingStatus } from '~/data/types/schema.generated';

interface Ranking extends Pick<RankingBaseConnectionFragment, 'id' | 'status' | 'artistId' | 'artist'> {
  latestRankingPeriod: { myRanking: { rank: number | null } | null } | null;
}

export type ArtistStanding = ReturnType<typeof toStanding>;

/**
 * Missing values get defaults here: a ranking without a period, without `myRanking` or with a null
 * rank gives 0.
 */
const toStanding = ({ id, artistId, artist, latestRankingPeriod }: Ranking) => ({
  id,
  artistId: artistId ?? artist?.id ?? '',
  artist,
  /** 0: not ranked. */
  rank: latestRankingPeriod?.myRanking?.rank ?? 0,
});

/** A fan's rank in each active ranking. */
export const listStandings = (rankings: readonly { node: Ranking }[] | undefined) =>
  rankings?.flatMap(({ node }) => (node.status === RankingStatus.Active ? toStanding(node) : []));

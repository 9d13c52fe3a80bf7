/*
 * Answers queries for the fan rankings of artists. A ranking leads to a period, whose id is
 * derived from the ranking and the period type, and the period's fields look up its fans again by
 * that id. The list stops at the best hundred, while the total and a single fan's place draw on
 * all fans of the period.
 */
import { artists, users } from '../world/people.ts';
import {
  fansInPeriod,
  periodIdOf,
  type RankedFan,
  type Ranking,
  type RankingPeriodType,
  rankAmong,
  rankings,
} from '../world/rankings.ts';
import type { Resolvers } from './context.ts';
import { type PageInput, page } from './page.ts';

interface RankingPeriod {
  id: string;
}

const shownFans = 100;

export const rankingResolvers: Resolvers = {
  Query: {
    artistRankings: (_: unknown, { artistId }: { artistId: string }) =>
      rankings.find((ranking) => ranking.artistId === artistId) ?? null,
    organizationArtistRankings: (_: unknown, { pageInput }: { pageInput?: PageInput }) =>
      page(rankings.all(), pageInput, { by: ({ createdAt }) => createdAt }),
  },

  Ranking: {
    artist: ({ artistId }: Ranking) => artists.get(artistId),
    latestRankingPeriod({ id: rankingId, createdAt }: Ranking, { periodType }: { periodType: RankingPeriodType }) {
      const id = periodIdOf(rankingId, periodType);
      return { id, rankingId, periodType, type: 'user', createdAt, totalUsers: fansInPeriod(id).length };
    },
  },

  RankingPeriod: {
    /** Also finds fans who rank too low for the list. */
    myRanking: ({ id }: RankingPeriod, { userId }: { userId?: string | null }, { account }) =>
      fansInPeriod(id).find((fan) => fan.userId === (userId ?? account?.id)) ?? null,
    rankings({ id }: RankingPeriod, { pageInput }: { pageInput?: PageInput }) {
      // Sorting must come before the cut, or the hundred wouldn't be the best. The cut comes
      // before paging, so no cursor leads beyond it.
      const best = fansInPeriod(id).sort((one, other) => other.point - one.point);
      return page(best.slice(0, shownFans), pageInput, { by: ({ point }) => point });
    },
  },

  RankingUser: {
    // Compares with all fans of the period instead of using the position in the page, so the
    // second page goes on counting and equals can share a rank.
    rank: (fan: RankedFan) => rankAmong(fansInPeriod(fan.periodId), fan),
    user: ({ userId }: RankedFan) => users.get(userId),
  },
};

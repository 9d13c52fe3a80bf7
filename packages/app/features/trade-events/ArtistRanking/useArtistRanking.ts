/*
 * Gathers what the ranking screen of an artist shows. The chosen period goes into the query's
 * variables, so changing the tab asks for another list.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useRankingPeriod } from '../shared/rankings/useRankingPeriod';
import { ArtistRankingDocument } from './ArtistRanking.generated';

export function useArtistRanking() {
  // An address without an artist falls back to the configured one.
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { user: currentUser } = useCurrentUser();
  const { periodType, onChangeTab, ...period } = useRankingPeriod();
  const { data, previousData, page, list } = usePagedList(
    ArtistRankingDocument,
    ({ artistRankings }) => artistRankings?.latestRankingPeriod?.rankings,
    { variables: { artistId, periodType } },
  );

  // A missing ranking is reported only once data is there, so loading doesn't count as notFound.
  // Unlike the artist, the user's own rank isn't carried over from the previous period.
  return {
    state: {
      ...period,
      // Its name stays while the other period's figures are on their way.
      artist: (data ?? previousData)?.artistRankings?.artist,
      failure: data && !data.artistRankings ? ('notFound' as const) : undefined,
      isLoggedIn: !!currentUser,
      user: data?.user,
      myRanking: data?.artistRankings?.latestRankingPeriod?.myRanking,
      rankings: page,
      list,
    },
    actions: { onChangeTab },
  };
}

/*
 * Gathers what the screen of one artist's ranking shows. The artist comes from the route, or from
 * the configuration if the route names none, and the period from useRankingPeriod; both are
 * variables of the paged query.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useRankingPeriod } from '../shared/useRankingPeriod';
import { ArtistRankingDocument } from './ArtistRanking.generated';

export function useArtistRanking() {
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { user: currentUser } = useCurrentUser();
  const { periodType, onChangeTab, ...period } = useRankingPeriod();
  const answer = usePagedList(ArtistRankingDocument, ({ artistRankings }) => artistRankings?.latestRankingPeriod?.rankings, {
    variables: { artistId, periodType },
  });
  const { data, previousData, page, list } = answer;
  // The artist's name stays while the other period's figures load.
  const known = (data ?? previousData)?.artistRankings;

  // `artist` and `failure` rest on `known`, which may still be the previous answer. `user` and
  // `myRanking` read `data` alone, so one period's rank is not shown as the other's.
  return {
    state: {
      ...period,
      artist: known?.artist,
      failure: getLoadFailure(answer, known),
      isLoggedIn: !!currentUser,
      user: data?.user,
      myRanking: data?.artistRankings?.latestRankingPeriod?.myRanking,
      rankings: page,
      list,
    },
    actions: { onChangeTab },
  };
}

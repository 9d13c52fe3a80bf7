/*
 * Loads the fan's rankings for the chosen period, page by page, and passes on the active ones.
 */
import { usePagedList } from '~/core/widgets/usePagedList';
import { RankingStatus } from '~/data/types/schema.generated';
import { useRankingPeriod } from '../shared/useRankingPeriod';
import { MyRankingDocument } from './MyRanking.generated';

export function useMyRanking() {
  const { periodType, onChangeTab, ...period } = useRankingPeriod();
  const { page, list } = usePagedList(MyRankingDocument, (data) => data.organizationArtistRankings, {
    variables: { periodType },
  });
  // flatMap drops a node for which it gets an empty array, so three edges with one inactive give
  // two cards.
  const rankings = page?.edges.flatMap(({ node }) => (node.status === RankingStatus.Active ? node : []));

  return {
    state: { ...period, rankings, list },
    actions: { onChangeTab },
  };
}

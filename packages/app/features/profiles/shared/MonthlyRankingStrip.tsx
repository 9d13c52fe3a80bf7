/*
 * Shows a row of rank badges, one for each standing, or eight skeletons under a skeleton title
 * while loading. The standings come ready-made from `listStandings`, so nothing is filtered or
 * defaulted here.
 */
import { SkeletonText } from 'morvel-ui';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistRankingBadgeLink, RankingBadgeLinkSkeleton } from './ArtistRankingBadgeLink';
import type { ArtistStanding } from './listStandings';

interface MonthlyRankingStripProps {
  loading: boolean;
  standings?: readonly ArtistStanding[] | null;
}

/** A fan's rank in each artist's ranking of this month. */
export function MonthlyRankingStrip({ loading, standings }: MonthlyRankingStripProps) {
  const { t } = useTranslator('userProfile');
  // Without standings the whole section goes, title included, which is why the list below is given
  // no `EmptyComponent`. The check waits for `loading` to end, because standings may also be
  // missing until then.
  if (!loading && !standings?.length) return null;
  return (
    <TitledSectionList
      loading={loading}
      loadingItemLength={8}
      title={t('monthlyRanking')}
      titleTypographyProps={{ variant: 'h5' }}
      TitleLoadingComponent={TitleSkeleton}
      items={standings}
      renderItem={({ id, ...standing }) => <ArtistRankingBadgeLink key={id} {...standing} />}
      LoadingComponent={RankingBadgeLinkSkeleton}
      spacing={4}
    />
  );
}

const TitleSkeleton = () => <SkeletonText variant="medium" width="25%" />;

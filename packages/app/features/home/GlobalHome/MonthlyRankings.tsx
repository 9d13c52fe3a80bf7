/*
 * Lists the fan's monthly rankings as cards under a heading that links to the full list.
 * `useGlobalHome` has already filtered the entries, so this code only chooses between skeletons,
 * cards and nothing.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { equal } from '@wry/equality';
import { Fade } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { SectionHeading } from '~/core/widgets/SectionHeading';
import { ArtistRankingCard, ArtistRankingCardSkeleton } from '~/features/rankings/shared/ArtistRankingCard';
import { useTranslator } from '~/locales/useTranslator';
import type { useGlobalHome } from './useGlobalHome';

interface MonthlyRankingsProps {
  loading: boolean;
  /**
   * The hook filters into a new array on each render. The deep comparison by `equal` is what lets
   * `memo` skip a render when the contents are the same.
   */
  rankings: ReturnType<typeof useGlobalHome>['state']['organizationArtistRankings'];
}

/** The fan's rank with some artists this month. */
export const MonthlyRankings = memo(function MonthlyRankings({ loading, rankings }: MonthlyRankingsProps) {
  const { t } = useTranslator('globalHome');
  const { routerPages } = useRouter();
  // Hides the heading too, both when the filter has left an empty array and when an error has left
  // `rankings` undefined.
  if (!loading && !rankings?.length) return null;
  // Skeletons and cards don't appear together, because the view sets `loading` only while
  // `rankings` is undefined. A fan without a ranking of their own gets 0 for both point and rank.
  return (
    <Box component="section">
      <SectionHeading title={t('organizationArtistRankingTitle')} listHref={routerPages.MyRanking} trans={t('toList')} />
      <Stack spacing={4} sx={{ px: 5 }}>
        {loading && [1, 2, 3].map((index) => <ArtistRankingCardSkeleton key={index} />)}
        {rankings?.map(({ id, artistId, artist, latestRankingPeriod }) => (
          <Fade key={id}>
            <ArtistRankingCard
              displayName={artist?.displayName ?? ''}
              avatarUrl={artist?.avatar?.smallUri ?? ''}
              point={latestRankingPeriod?.myRanking?.point ?? 0}
              rank={latestRankingPeriod?.myRanking?.rank ?? 0}
              userId={artistId}
            />
          </Fade>
        ))}
      </Stack>
    </Box>
  );
}, equal);

/*
 * Lists the artists with the fan's rank and points for each, in the frame with the tabs for month
 * and total. createContainer ties useMyRanking to the template, which takes the hook's state as
 * `state` and its action as a prop. Missing values are filled in on the way to the cards: a null
 * rank becomes 0, which means not ranked, and null points become 0, which the pill shows as '---'.
 */
import Stack from '@mui/material/Stack';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistRankingCard, ArtistRankingCardSkeleton } from '../shared/ArtistRankingCard';
import { RankingFrame, RankingHeading } from '../shared/RankingFrame';
import { useMyRanking } from './useMyRanking';

/** The fan's rank with each artist. */
export function MyRankingTemplate({ state, onChangeTab }: ViewProps<typeof useMyRanking>) {
  const { t } = useTranslator('myRanking');
  const { routerNames } = useRouter();
  // `frame` holds what is left of the state, `period` and `tab`, which RankingFrame requires.
  const { rankings, list, ...frame } = state;
  return (
    <RankingFrame {...frame} title={routerNames.MyRanking} header={t('title')} onChangeTab={onChangeTab}>
      <RankingHeading>{t('currentStanding')}</RankingHeading>
      <InfiniteList
        {...list}
        nodes={rankings?.map(({ id, artistId, artist, latestRankingPeriod }) => (
          <ArtistRankingCard
            key={id}
            displayName={artist?.displayName ?? ''}
            avatarUrl={artist?.avatar?.smallUri ?? ''}
            point={latestRankingPeriod?.myRanking?.point ?? 0}
            rank={latestRankingPeriod?.myRanking?.rank ?? 0}
            userId={artistId}
          />
        ))}
        loadingComponent={
          <Stack spacing={4}>
            {Array.from({ length: 4 }, (_, index) => (
              <ArtistRankingCardSkeleton key={index} />
            ))}
          </Stack>
        }
      />
    </RankingFrame>
  );
}

export const MyRankingContainer = createContainer(useMyRanking, MyRankingTemplate);

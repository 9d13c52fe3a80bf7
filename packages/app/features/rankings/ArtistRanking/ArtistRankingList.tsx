/*
 * Shows the fan's own row, if logged in, above the paged list of ranked fans. Both use
 * `RankingUserRow`: the own row is given `user` separately, while a listed row has only its
 * ranking node.
 */
import Stack from '@mui/material/Stack';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { RankingHeading } from '../shared/RankingFrame';
import { RankingRowSkeleton } from './RankingRowSkeleton';
import { RankingUserRow } from './RankingUserRow';
import type { useArtistRanking } from './useArtistRanking';

type ArtistRankingListProps = Pick<
  ReturnType<typeof useArtistRanking>['state'],
  'isLoggedIn' | 'user' | 'myRanking' | 'rankings' | 'list'
>;

/**
 * When `list.onRetry` is set, the list is rendered without nodes or headings. Otherwise a
 * logged-in fan whose `user` hasn't arrived sees a skeleton row, and a visitor who isn't logged in
 * sees no own row at all.
 */
export function ArtistRankingList({ isLoggedIn, user, myRanking, rankings, list }: ArtistRankingListProps) {
  const { t } = useTranslator('artistRanking');
  // After a failed load there is only the offer to try again.
  if (list.onRetry) return <InfiniteList {...list} />;
  return (
    <>
      {isLoggedIn && (
        <>
          <RankingHeading>{t('currentStanding')}</RankingHeading>
          {user ? <RankingUserRow rankingUser={myRanking} user={user} /> : <RankingRowSkeleton />}
        </>
      )}
      <RankingHeading>{t('top100')}</RankingHeading>
      <InfiniteList
        {...list}
        componentProps={{ spacing: 2 }}
        nodes={rankings?.edges.map(({ node }) => <RankingUserRow key={node.id} rankingUser={node} />)}
        loadingComponent={
          <Stack spacing={2}>
            {Array.from({ length: 4 }, (_, index) => (
              <RankingRowSkeleton key={index} />
            ))}
          </Stack>
        }
      />
    </>
  );
}

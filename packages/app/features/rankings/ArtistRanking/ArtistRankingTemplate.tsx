/*
 * Splits the state of `useArtistRanking` between the frame and the list inside it, then joins hook
 * and view into a container.
 */
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { RankingFrame } from '../shared/RankingFrame';
import { ArtistRankingList } from './ArtistRankingList';
import { useArtistRanking } from './useArtistRanking';

/** An artist's fans by their points, and the fan's own place among them. */
export function ArtistRankingTemplate({ state, onChangeTab }: ViewProps<typeof useArtistRanking>) {
  const { t } = useTranslator('artistRanking');
  // Whatever isn't named here lands in `frame` and is spread onto `RankingFrame`, so a new field
  // of the hook's state goes there unless it is taken out on this line.
  const { artist, isLoggedIn, user, myRanking, rankings, list, ...frame } = state;
  // The title stays undefined until the artist is known, as it is built from the artist's name.
  return (
    <RankingFrame
      {...frame}
      title={artist ? t('title', { displayName: artist.displayName }) : undefined}
      onChangeTab={onChangeTab}
    >
      <ArtistRankingList isLoggedIn={isLoggedIn} user={user} myRanking={myRanking} rankings={rankings} list={list} />
    </RankingFrame>
  );
}

export const ArtistRankingContainer = createContainer(useArtistRanking, ArtistRankingTemplate);

/*
 * Shows an artist's gachas as a list of cards inside the artist's theme and bottom navigation. The
 * hook supplies the artist, the gachas and the list's paging props; `createContainer` at the end
 * joins it to the view and gives the tab that is exported.
 */
import Stack from '@mui/material/Stack';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { GachaCard, GachaCardSkeleton } from '../shared/GachaCard';
import { useArtistGachas } from './useArtistGachas';

export function ArtistGachasView({ state }: ViewProps<typeof useArtistGachas>) {
  const { t } = useTranslator('artistGachas');
  const { artistId } = state;
  // The theme provider is outermost, so the navigation and the page both stand inside it. A live
  // stream id, when there is one, marks the navigation as live.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <ArtistBottomNavigation isLive={!!state.liveStreamId}>
        <PageFrame page="ArtistGachas" title={[state.artistName]} margin header={{ back: false, title: t('title') }}>
          <InfiniteList
            {...state.list}
            nodes={state.gachas?.edges.map(({ node }) => <GachaCard key={node.id} gacha={node} artistId={artistId} fullWidth />)}
            componentProps={{ spacing: 5, sx: { pt: 4 } }}
            loadingComponent={<Placeholders />}
            emptyMessage={t('gachaEmptyMessage')}
          />
        </PageFrame>
      </ArtistBottomNavigation>
    </ArtistThemeProvider>
  );
}

/**
 * Uses the same spacing and top padding as the loaded list, so the cards appear where their
 * placeholders stood.
 */
const Placeholders = () => (
  <Stack spacing={5} sx={{ pt: 4 }}>
    {Array.from({ length: 6 }, (_, index) => (
      <GachaCardSkeleton key={index} />
    ))}
  </Stack>
);

export const ArtistGachasTab = createContainer(useArtistGachas, ArtistGachasView);

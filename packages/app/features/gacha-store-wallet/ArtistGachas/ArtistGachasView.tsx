/*
 * Draws an artist's gachas as an endless list, inside the artist's theme and bottom navigation.
 * The data and both callbacks come from `useArtistGachas`; the view keeps no state. `onLoadAgain`
 * is passed on just when the first load has failed, so a list that is already on screen gets no
 * retry.
 */
import Stack from '@mui/material/Stack';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { GachaCard, GachaCardSkeleton } from '../shared/GachaCard';
import type { useArtistGachas } from './useArtistGachas';

export function ArtistGachasView({ state, onFetchMore, onLoadAgain }: ViewProps<typeof useArtistGachas>) {
  const { t } = useTranslator('artistGachas');
  const { routerNames } = useRouter();
  // Needed twice: for the theme around the page and by the cards.
  const { artistId } = state;
  return (
    <ArtistThemeProvider artistId={artistId}>
      <SafeAreaContainer>
        <ArtistBottomNavigation isLive={!!state.liveStreamId}>
          <BaseLayout isFullScreen margin header={{ title: t('title') }}>
            <PageMeta title={[routerNames.ArtistGachas, state.artistName]} />
            <InfiniteList
              nodes={state.artistGachas?.edges.map(({ node }) => (
                <GachaCard key={node.id} gacha={node} artistId={artistId} fullWidth />
              ))}
              componentProps={{ spacing: 5, sx: { pt: 4 } }}
              loading={state.loading}
              loadingComponent={<Placeholders />}
              hasNextPage={state.hasNextPage}
              onFetchMore={onFetchMore}
              onLoadAgain={state.failed ? onLoadAgain : undefined}
              emptyMessage={t('gachaEmptyMessage')}
            />
          </BaseLayout>
        </ArtistBottomNavigation>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

/**
 * May be defined below the view, because it is read when the view renders and not while the module
 * loads. Spacing and top padding are those of the list, so the cards take the placeholders'
 * positions. The index will do as key, as the rows never change order.
 */
const Placeholders = () => (
  <Stack spacing={5} sx={{ pt: 4 }}>
    {Array.from({ length: 6 }, (_, index) => (
      <GachaCardSkeleton key={index} />
    ))}
  </Stack>
);

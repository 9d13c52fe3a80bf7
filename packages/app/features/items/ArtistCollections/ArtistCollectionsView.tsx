/*
 * Lays out an artist's collections: the list within theme, header and bottom bar, and the side
 * menu next to them. Data and callbacks come from `useArtistCollections`; the only state kept here
 * is whether the side menu is open. Selecting a collection reports an analytics event.
 */
import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { SideMenu } from '~/core/frame/SideMenu';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionList } from '../shared/CollectionList';
import type { useArtistCollections } from './useArtistCollections';

const { applicationKey, applicationType } = EnvironmentConfig;

/**
 * The actions arrive as separate props, spread by the container, so one renamed in the hook must
 * be renamed here as well.
 */
export function ArtistCollectionsView({
  state,
  onFetchMoreArtistCollection,
  onLoadAgain,
}: ViewProps<typeof useArtistCollections>) {
  const { t } = useTranslator('artistCollections');
  const { routerNames } = useRouter();
  const { analytics } = useAnalytics();
  const [openSideMenu, setOpenSideMenu] = useState(false);
  const { artistId } = state;
  // In builds of another type this is `false`, which React renders as nothing.
  const menuButton = applicationType === 'organization' && (
    <IconButton.AvatarNoImage onClick={() => setOpenSideMenu((open) => !open)} />
  );

  // `onLoadAgain` reaches the list only when `failed` is set, that is after an error with no data
  // to show. `SideMenu` takes the whole `state`, so a field added to the hook goes there too;
  // `open` and `onClose` follow the spread to win over fields of the same name.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <SafeAreaContainer>
        <ArtistBottomNavigation isLive={!!state.liveStreamId}>
          <BaseLayout isFullScreen margin header={{ title: t('title'), left: menuButton }}>
            <PageMeta title={[routerNames.ArtistCollections, state.artistName]} />
            <CollectionList
              collections={state.userCollections?.edges}
              onSelect={({ id }) =>
                analytics?.track('click_select', { applicationKey, artistId, collectionId: id, name: 'artistCollections' })
              }
              loading={state.loading}
              hasNextPage={state.hasNextPage}
              onFetchMore={onFetchMoreArtistCollection}
              onLoadAgain={state.failed ? onLoadAgain : undefined}
              emptyMessage={t('collectionEmptyMessage')}
            />
          </BaseLayout>
        </ArtistBottomNavigation>
        <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

/*
 * Lays out the tab with an artist's collections, inside that artist's theme and bottom navigation.
 * The data comes from useArtistCollections, and the only state kept here is whether the side menu
 * is open. The paging state goes straight to CollectionList with the loaded edges, and a selected
 * collection is reported to analytics.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionList } from '../shared/CollectionList';
import { useArtistCollections } from './useArtistCollections';

const { applicationKey, applicationType } = EnvironmentConfig;

export function ArtistCollectionsView({ state }: ViewProps<typeof useArtistCollections>) {
  const { t } = useTranslator('artistCollections');
  const { analytics } = useAnalytics();
  const [openSideMenu, setOpenSideMenu] = useState(false);
  const { artistId } = state;
  // False outside an organization's application, which React renders as nothing. The menu then
  // stays closed, as no other code here opens it.
  const menuButton = applicationType === 'organization' && (
    <IconButton.AvatarNoImage onClick={() => setOpenSideMenu((open) => !open)} />
  );

  // SideMenu gets the whole state because the hook spreads the fields of useSideMenuData into it,
  // so renaming a field there affects the menu too.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <ArtistBottomNavigation isLive={!!state.liveStreamId}>
        <PageFrame
          page="ArtistCollections"
          title={[state.artistName]}
          margin
          header={{ back: false, title: t('title'), left: menuButton }}
        >
          <CollectionList
            {...state.list}
            collections={state.collections?.edges}
            onSelect={({ id }) =>
              analytics?.track('click_select', { applicationKey, artistId, collectionId: id, name: 'artistCollections' })
            }
            emptyMessage={t('collectionEmptyMessage')}
          />
        </PageFrame>
      </ArtistBottomNavigation>
      <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />
    </ArtistThemeProvider>
  );
}

/**
 * The hook has no actions, so the view takes `state` alone.
 */
export const ArtistCollectionsTab = createContainer(useArtistCollections, ArtistCollectionsView);

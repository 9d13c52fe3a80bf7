/*
 * Draws the global collections screen from the hook's state and keeps one thing itself: whether
 * the side menu is open. The avatar button in the header toggles the menu, and the menu's
 * `onClose` shuts it. Choosing a collection sends a tracking event with its ids.
 */
import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { GlobalBottomNavigation } from '~/core/frame/GlobalBottomNavigation';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { SideMenu } from '~/core/frame/SideMenu';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionList } from '../shared/CollectionList';
import type { useGlobalCollections } from './useGlobalCollections';

const { applicationKey } = EnvironmentConfig;

export function GlobalCollectionsView({ state, onFetchMore, onLoadAgain }: ViewProps<typeof useGlobalCollections>) {
  const { t } = useTranslator('globalCollections');
  const { routerNames } = useRouter();
  const { analytics } = useAnalytics();
  // Toggled through the updater form, so the new value follows from the latest state and not from
  // the one this render captured.
  const [openSideMenu, setOpenSideMenu] = useState(false);

  // `onLoadAgain` is passed on only after a failure, so its presence tells the list that there is
  // something to retry. The menu gets the whole state spread in, so a new state field that shares
  // a name with one of its props would reach it too; `open` and `onClose` come after the spread
  // and win.
  return (
    <SafeAreaContainer>
      <GlobalBottomNavigation>
        <BaseLayout
          isFullScreen
          margin
          header={{ title: t('title'), left: <IconButton.AvatarNoImage onClick={() => setOpenSideMenu((open) => !open)} /> }}
        >
          <PageMeta title={routerNames.GlobalCollections} />
          <CollectionList
            collections={state.userCollections}
            onSelect={({ id, collection }) =>
              analytics?.track('click_select', {
                applicationKey,
                artistId: collection?.artistId,
                collectionId: id,
                name: 'globalCollections',
              })
            }
            loading={state.loading}
            hasNextPage={state.hasNextPage}
            onFetchMore={onFetchMore}
            onLoadAgain={state.failed ? onLoadAgain : undefined}
            emptyMessage={t('collectionEmptyMessage')}
          />
        </BaseLayout>
      </GlobalBottomNavigation>
      <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />
    </SafeAreaContainer>
  );
}

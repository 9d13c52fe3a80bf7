/*
 * Shows the fan's collections across artists as a tab, with a side menu that opens from the avatar
 * in the header. The hook's state feeds both: the list takes the collections and paging, and the
 * menu gets the whole state, including the user data. Selecting a card only tracks the click here,
 * as the card itself is the link.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { GlobalBottomNavigation } from '~/core/frame/GlobalBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { CollectionList } from '../shared/CollectionList';
import { useGlobalCollections } from './useGlobalCollections';

const { applicationKey } = EnvironmentConfig;

export function GlobalCollectionsView({ state }: ViewProps<typeof useGlobalCollections>) {
  const { t } = useTranslator('globalCollections');
  const { analytics } = useAnalytics();
  // The avatar toggles this, while the menu itself can only close it. The menu is rendered beside
  // the navigation and the page frame, so this state is all that connects it with the header.
  const [openSideMenu, setOpenSideMenu] = useState(false);

  return (
    <>
      <GlobalBottomNavigation>
        <PageFrame
          page="GlobalCollections"
          margin
          header={{
            back: false,
            title: t('title'),
            left: <IconButton.AvatarNoImage onClick={() => setOpenSideMenu((open) => !open)} />,
          }}
        >
          <CollectionList
            {...state.list}
            collections={state.collections}
            onSelect={({ id, collection }) =>
              analytics?.track('click_select', {
                applicationKey,
                artistId: collection?.artistId,
                collectionId: id,
                name: 'globalCollections',
              })
            }
            emptyMessage={t('collectionEmptyMessage')}
          />
        </PageFrame>
      </GlobalBottomNavigation>
      <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />
    </>
  );
}

/**
 * Joins the hook and the view: what `useGlobalCollections` returns as `state` arrives as the
 * view's prop.
 */
export const GlobalCollectionsTab = createContainer(useGlobalCollections, GlobalCollectionsView);

/*
 * Lays out the thread list of one artist with its filter, order menu, create button, side menu and
 * help. The data and the current choice come from `useArtistThreads`. The tags and the order menu
 * report a change through `onChoose`, the hook loads the matching threads, and the new state comes
 * back down to `ThreadList`. Which overlay is open is kept here, as the data doesn't depend on it.
 */
import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { ImageGuide } from '~/core/frame/ImageGuide';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { ThreadCreateButton } from './ThreadCreateButton';
import { ThreadFilterTags } from './ThreadFilterTags';
import { ThreadList } from './ThreadList';
import { ThreadOrderMenu } from './ThreadOrderMenu';
import { useArtistThreads } from './useArtistThreads';

const { applicationKey, applicationType, modules } = EnvironmentConfig;

/** The threads of an artist's community. */
export function ArtistThreadsView({ state, onChoose }: ViewProps<typeof useArtistThreads>) {
  const { t } = useTranslator('artistThreads');
  const { analytics } = useAnalytics();
  // One value for both overlays, so the side menu and the help can't be open together. Undefined
  // means that both are closed.
  const [opened, setOpened] = useState<'menu' | 'help'>();
  const { artistId, currentUser, choice } = state;
  const close = () => setOpened(undefined);
  // Has to stay below the hooks, which React needs to be called in the same order on each render.
  if (!modules.thread) return null;

  function explain() {
    analytics?.track('click_help', { applicationKey, artistId });
    setOpened('help');
  }

  // Each control passes just the field it changes, and the hook keeps the other one. The filter
  // tags and the avatar button need a current user, and the avatar button is also limited to the
  // organization application.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <ArtistBottomNavigation isLive={!!state.liveStreamId}>
        <PageFrame
          page="ArtistThreads"
          title={[state.artistName]}
          margin
          header={{
            back: false,
            title: t('title'),
            left: currentUser && applicationType === 'organization' && (
              <IconButton.AvatarNoImage onClick={() => setOpened('menu')} />
            ),
            right: <IconButton.Help color="primary.main" onClick={explain} />,
          }}
        >
          {currentUser && <ThreadFilterTags filter={choice.filter} onFilter={(filter) => onChoose({ filter })} />}
          <ThreadOrderMenu orderBy={choice.orderBy} onOrderBy={(orderBy) => onChoose({ orderBy })} />
          <ThreadCreateButton artistId={artistId} />
          <Box sx={{ pb: 16 }}>
            <ThreadList {...state} />
          </Box>
        </PageFrame>
      </ArtistBottomNavigation>
      <SideMenu {...state} open={opened === 'menu'} onClose={close} />
      <ImageGuide open={opened === 'help'} onClose={close} title={t('howToThread')} name="threadInfo" />
    </ArtistThemeProvider>
  );
}

/**
 * Joins the hook to the view: its `state` arrives as one prop, and `onChoose` from its `actions`
 * as a prop beside it.
 */
export const ArtistThreadsTab = createContainer(useArtistThreads, ArtistThreadsView);

/*
 * Shows the trades screen of one artist, to guests and fans alike. The state from `useArtistTrade`
 * is shared out between the section of the fan's own trades, the list of everybody's and the
 * button that explains requests. Two overlays, the side menu and the guide, lie outside the page
 * frame and are opened from its header. The only state kept here is which of them is open.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { ImageGuide } from '~/core/frame/ImageGuide';
import { PageFrame } from '~/core/frame/PageFrame';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { EveryoneTradesSection } from './EveryoneTradesSection';
import { MyTradesSection } from './MyTradesSection';
import { TradeRequestFab } from './TradeRequestFab';
import { useArtistTrade } from './useArtistTrade';

const { applicationType } = EnvironmentConfig;

/** The trades of an artist's items: the fan's own, and everybody's. */
export function ArtistTradeView({ state }: ViewProps<typeof useArtistTrade>) {
  const { t } = useTranslator('artistTrade');
  // One value for both overlays, so they can't be open together; undefined means neither is.
  const [opened, setOpened] = useState<'menu' | 'help'>();
  const { artistId, currentUser, trades, list } = state;
  const close = () => setOpened(undefined);
  // An empty id stands for a guest.
  const myUserId = currentUser?.uid ?? '';
  // Takes a signed-in user and an application of the type 'organization'; otherwise the value is
  // falsy and the header gets no button on the left.
  const menuButton = currentUser && applicationType === 'organization' && (
    <IconButton.AvatarNoImage onClick={() => setOpened('menu')} />
  );

  // Guests never see the section of their own trades, while everybody's list is there in each
  // state and gets `list` to show loading or failure itself. The request button waits until
  // loading has ended, whether or not it succeeded.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <ArtistBottomNavigation isLive={!!state.liveStreamId}>
        <PageFrame
          page="ArtistTrade"
          title={[state.artistName]}
          header={{
            back: false,
            title: t('title'),
            left: menuButton,
            right: <IconButton.Help color="primary.main" onClick={() => setOpened('help')} />,
          }}
        >
          {/* After a failed load there is only the offer to try again. */}
          {currentUser && !list.onRetry && (
            <MyTradesSection loading={list.loading} myInProgressTrades={state.myInProgressTrades} myUserId={myUserId} />
          )}
          {!list.loading && <TradeRequestFab artistId={artistId} />}
          <EveryoneTradesSection list={list} trades={trades} myUserId={myUserId} />
        </PageFrame>
      </ArtistBottomNavigation>
      <SideMenu {...state} open={opened === 'menu'} onClose={close} />
      <ImageGuide open={opened === 'help'} onClose={close} title={t('howToTrade')} name="artistTradeInfo" />
    </ArtistThemeProvider>
  );
}

export const ArtistTradeTab = createContainer(useArtistTrade, ArtistTradeView);

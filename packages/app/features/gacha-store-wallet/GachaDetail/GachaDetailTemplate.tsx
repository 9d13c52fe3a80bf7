/*
 * Lays out the gacha screen from what useGachaDetailFlow returns. The frame holds the header, the
 * main section and the side menu; the drawer, the point sheet, the dialogs, the videos and the
 * backdrop stand beside it, still inside the artist's theme. The whole set of props is passed on
 * to the larger parts, which pick what they need. Only the side menu's open flag is kept here.
 */
import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { MainContainer } from '~/core/frame/MainContainer';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { SideMenu } from '~/core/frame/SideMenu';
import type { ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { ApngAnimationCanvas } from '../drawAnimation/ApngAnimationCanvas';
import { DrawingBackdrop } from '../drawAnimation/DrawingBackdrop';
import { GachaAnimationVideos } from '../drawAnimation/GachaAnimationVideos';
import { PointChargeSheet } from '../shared/PointChargeSheet';
import { GachaDetailDialogs } from './GachaDetailDialogs';
import { GachaHeaderBalance } from './GachaHeaderBalance';
import { GachaMainSection } from './GachaMainSection';
import { GachaTicketPurchaseDrawer } from './GachaTicketPurchaseDrawer';
import type { useGachaDetailFlow } from './useGachaDetailFlow';

/**
 * Derived from the flow hook's return type, so the components that pick from it follow a change in
 * the hook and fail to compile if something they use goes.
 */
export type GachaDetailProps = ViewProps<() => ReturnType<typeof useGachaDetailFlow>>;

/**
 * Read once when the module loads. The menu button needs this and a logged-in user.
 */
const isOrganization = EnvironmentConfig.applicationType === 'organization';

export function GachaDetailTemplate(props: GachaDetailProps) {
  const { state } = props;
  const { t } = useTranslator('gachaDetail');
  const [openSideMenu, setOpenSideMenu] = useState(false);

  // The canvas takes the place of the whole screen, so everything below unmounts and loses its own
  // state. What the flow hook holds survives, since that lives in the container above. The return
  // has to stay after the hooks, because React needs the same hooks on each render.
  if (state.apngAnimationPlaying) return <ApngAnimationCanvas ref={state.apngFullScreenRef} />;

  // Compared with undefined because 0, the first slide, is a valid place, and findIndex gives -1
  // when nothing matches. Until the list is there, the ticket drawer and the point sheet stay shut
  // even if their flags are true.
  const hasList = state.initialSlide !== undefined;
  return (
    <ArtistThemeProvider>
      <SafeAreaContainer>
        <ArtistBottomNavigation isLive={!!state.liveStreamId}>
          <MainContainer sx={{ height: '100%' }}>
            <BaseLayout
              isFullScreen
              header={{
                title: state.currentGacha?.name ?? (state.loading ? undefined : t('title')),
                left: isOrganization && state.currentUser && (
                  <IconButton.AvatarNoImage edge="start" onClick={() => setOpenSideMenu((open) => !open)} />
                ),
                right: <GachaHeaderBalance {...props} />,
                sx: { gridTemplateColumns: 'minmax(0, 1fr) minmax(0, auto) minmax(100px, 1fr)', columnGap: 2 },
              }}
            >
              <PageMeta title={state.title} />
              <GachaMainSection {...props} />
            </BaseLayout>
          </MainContainer>
        </ArtistBottomNavigation>
        <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />
      </SafeAreaContainer>

      <GachaTicketPurchaseDrawer {...props} open={hasList && state.openGachaTicketPurchaseDrawer} />
      <PointChargeSheet
        open={hasList && state.openPointPurchaseDrawer}
        point={state.balance}
        onClose={props.onClosePointSheet}
        onPurchase={props.handlePurchasePoint}
        purchasablePrepaidPoints={state.purchasablePrepaidPoints}
        chargeLoading={state.pointChargeLoading}
        isCardRegistered={state.isCardRegistered}
      />
      <GachaDetailDialogs {...props} />
      <GachaAnimationVideos videoFullscreenRefs={state.videoFullscreenRefs} />
      <DrawingBackdrop open={state.gachaRolling} />
    </ArtistThemeProvider>
  );
}

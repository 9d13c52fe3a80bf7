/*
 * Lays out the gacha detail screen: the header with its balance, the main section, the side menu,
 * and the sheets and dialogs that sell tickets and points. State and actions come from
 * useGachaDetailFlow; just the side menu's open state is held here. Two sales are kept apart:
 * ticketSale drives the ticket drawer and its dialogs, pointSale the shortage modal and the charge
 * sheet. Those last two close through the same onClosePointSale.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ArtistBottomNavigation } from '~/core/frame/ArtistBottomNavigation';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SideMenu } from '~/core/frame/SideMenu';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { PointChargeSheet } from '~/features/wallet/shared/PointChargeSheet';
import { useTranslator } from '~/locales/useTranslator';
import { DrawStage } from '../shared/DrawStage';
import { GachaHeaderBalance } from './GachaHeaderBalance';
import { GachaMainSection } from './GachaMainSection';
import { GachaTicketPurchaseDrawer } from './GachaTicketPurchaseDrawer';
import { PointShortageModal } from './PointShortageModal';
import { TicketSaleDialogs } from './TicketSaleDialogs';
import { useGachaDetailFlow } from './useGachaDetailFlow';

/**
 * Read once when the module loads, so the type counts as fixed for the whole run. The avatar
 * button that toggles the side menu depends on it, and on there being a current user.
 */
const isOrganization = EnvironmentConfig.applicationType === 'organization';

/**
 * The header's title falls back in steps: the current gacha's name, then nothing while loading,
 * then the general title once loading has ended without a gacha.
 */
export function GachaDetailTemplate({ state, ...actions }: ViewProps<typeof useGachaDetailFlow>) {
  const { t } = useTranslator('gachaDetail');
  const [openSideMenu, setOpenSideMenu] = useState(false);
  // The purse and ticketSale are read without a check, so the flow must supply them from the first
  // render on. The current gacha and its ticket may be missing.
  const { currentGacha, currentUser, purse, gachaTicket, ticketSale, pointSale } = state;
  // Compared with undefined because 0, the first slide, is a valid index. Without a slide the main
  // section offers no draw, and both sheets stay shut even if their sale is open.
  const hasList = state.initialSlide !== undefined;

  return (
    <ArtistThemeProvider>
      <DrawStage draw={state.draw} balance={purse.balance} onPayByPoints={actions.onPayByPoints}>
        <ArtistBottomNavigation isLive={!!state.liveStreamId}>
          <BaseLayout
            isFullScreen
            header={{
              title: currentGacha?.name ?? (state.loading ? undefined : t('title')),
              left: isOrganization && currentUser && (
                <IconButton.AvatarNoImage edge="start" onClick={() => setOpenSideMenu((open) => !open)} />
              ),
              right: currentUser && currentGacha && (
                <GachaHeaderBalance
                  type={currentGacha.gachaRollType}
                  purse={purse}
                  gachaTicket={gachaTicket}
                  sellsTickets={state.sellsTickets}
                  onClickGachaTicket={ticketSale.onOpen}
                />
              ),
              // Reserves the balance's width while it loads. Guests have none.
              sx: currentUser && { '& > :last-child': { minWidth: 100 } },
            }}
          >
            <PageMeta title={state.title} />
            <GachaMainSection
              state={state}
              handleAfterChange={actions.handleAfterChange}
              handleClickGachaTrigger={actions.handleClickGachaTrigger}
              onRetry={actions.onRetry}
            />
          </BaseLayout>
        </ArtistBottomNavigation>
        <SideMenu {...state} open={openSideMenu} onClose={() => setOpenSideMenu(false)} />

        <GachaTicketPurchaseDrawer
          open={hasList && ticketSale.isOpen}
          plans={currentGacha?.purchasableGachaTickets}
          picture={gachaTicket?.thumbnails?.standard?.smallUri ?? ''}
          purse={purse}
          sale={ticketSale}
        />
        <PointChargeSheet
          open={hasList && pointSale === 'open'}
          onClose={actions.onClosePointSale}
          point={purse.balance}
          purchasablePrepaidPoints={state.purchasablePrepaidPoints}
          isCardRegistered={state.isCardRegistered}
          buyPoints={state.buyPoints}
        />
        <TicketSaleDialogs sale={ticketSale} />
        <PointShortageModal open={pointSale === 'tooFewPoints'} onClose={actions.onClosePointSale} onBuy={actions.onSellPoints} />
      </DrawStage>
    </ArtistThemeProvider>
  );
}

/**
 * The template's props are typed from the same hook that feeds it here, so the two can't drift
 * apart unnoticed.
 */
export const GachaDetailContainer = createContainer(useGachaDetailFlow, GachaDetailTemplate);

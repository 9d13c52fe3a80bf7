/*
 * Shows the cards of one gacha order and lets the fan draw the same gacha again. The hook supplies
 * cards, balances and animation refs, while this component keeps just two choices of its own:
 * which draw dialog is open and which card's item is shown large. Pressing draw again opens the
 * dialog picked by chooseDrawAgain, confirming it calls rollGacha, and the dialog closes once that
 * settles. A full-screen animation takes the place of the whole page while it plays.
 */
import Box from '@mui/material/Box';
import { useState } from 'react';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import type { GachaRollType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ApngAnimationCanvas } from '../drawAnimation/ApngAnimationCanvas';
import { DrawingBackdrop } from '../drawAnimation/DrawingBackdrop';
import { GachaAnimationVideos } from '../drawAnimation/GachaAnimationVideos';
import { InsufficientTicketModal, RollByPointConfirmModal, RollByTicketConfirmModal } from '../shared/drawDialogs';
import { PointPriceChip } from '../shared/PointPriceChip';
import { TicketCountPill } from '../shared/TicketCountPill';
import { chooseDrawAgain } from './chooseDrawAgain';
import { GachaResultActions } from './GachaResultActions';
import { GachaResultOwnedItemModal } from './GachaResultOwnedItemModal';
import { GachaSoldOutModal } from './GachaSoldOutModal';
import { SingleGachaResultCard } from './SingleGachaResultCard';
import { TenGachaResultGrid } from './TenGachaResultGrid';
import { useGachaResult } from './useGachaResult';

export function GachaResultTemplate({ state, rollGacha, setSkipDisplayAnimation }: ViewProps<typeof useGachaResult>) {
  const { t } = useTranslator('gachaResult');
  const { routerNames } = useRouter();
  // Holds the dialog picked at the moment of the press, so a balance that changes afterwards
  // doesn't swap one open dialog for another.
  const [drawDialog, setDrawDialog] = useState<ReturnType<typeof chooseDrawAgain>>(null);
  // Keeps the id and not the item, so the modal reads the item from the current cards after a
  // refetch.
  const [selectedId, setSelectedId] = useState<string>();
  const { cards, gacha, gachaRolling, ticket, prepaidPointBalance } = state;

  // Has to stay below the hooks above, since React needs the same hooks in the same order on every
  // render. The state of this component outlives the switch to the canvas and back.
  if (state.apngAnimationPlaying) return <ApngAnimationCanvas ref={state.apngFullScreenRef} />;

  const [firstCard] = cards;
  // The number of cards decides the layout, the page title and the size of the next draw. Anything
  // but exactly one card counts as ten, and that includes the empty list while the order loads.
  const isSingle = cards.length === 1;
  const count = isSingle ? 1 : 10;
  // The price for the whole draw: a gacha at 300 gives 300 after a single result and 3000 after a
  // ten-card one. It's 0 until the gacha is known.
  const price = (gacha?.price ?? 0) * count;
  // Worked out anew on each render from the latest balances. Null means that no draw can be
  // offered, which also disables the button below.
  const nextDialog = gacha ? chooseDrawAgain({ gacha, count, tickets: ticket, points: prepaidPointBalance }) : null;
  // Copies of one item share its id, so the first match serves for all of them. With nothing
  // selected, a card without a userItem may match, but it yields no item either and the modal
  // stays without one.
  const selected = cards.find(({ userItem }) => userItem?.id === selectedId)?.userItem;

  // Builds the props that the three draw dialogs share. Each passes its own name and the way to
  // pay, so at most one is open and the roll type always fits the dialog that was confirmed.
  const dialog = (name: typeof drawDialog, rollType: GachaRollType) => ({
    open: drawDialog === name,
    onClose: () => setDrawDialog(null),
    gachaRolling,
    // The dialog stays open while the draw runs. Because rollGacha catches its own failures, the
    // line after it is reached when a draw fails too, and the dialog closes then as well.
    async onClick() {
      await rollGacha(count, rollType);
      setDrawDialog(null);
    },
  });
  // Built once and handed to whichever layout is shown. While the purse is in doubt after a failed
  // draw, the button stays off even if the last known balance would do.
  const actions = (
    <GachaResultActions
      gacha={gacha}
      canDraw={!!nextDialog && !state.isPurseInDoubt}
      gachaRolling={gachaRolling}
      onDrawAgain={() => setDrawDialog(nextDialog)}
    />
  );

  return (
    <ArtistThemeProvider artistId={gacha?.artistId}>
      <SafeAreaContainer>
        <BaseLayout
          isFullScreen
          failure={state.failure}
          header={{
            back: true,
            title: t('title'),
            right:
              gacha &&
              (gacha.gachaRollType === 'gacha_ticket' ? (
                <TicketCountPill ticket={ticket} src={state.ticketPicture} />
              ) : (
                <PointPriceChip point={state.formattedPrepaidPointBarance} />
              )),
          }}
        >
          <PageMeta title={isSingle ? routerNames.SingleGachaResult : routerNames.TenGachaResult} />
          <Box sx={resultArea}>
            {!firstCard && state.loading && (
              <Box sx={{ display: 'grid', placeItems: 'center' }}>
                <LoadingImage />
              </Box>
            )}
            {firstCard && isSingle && (
              <SingleGachaResultCard
                rewardItem={firstCard}
                onSelectUserItem={() => setSelectedId(firstCard.userItem?.id)}
                actions={actions}
              />
            )}
            {cards.length > 1 && (
              <TenGachaResultGrid
                key={state.gachaOrderId}
                rewardItems={cards}
                skipAnimation={state.skipAnimation}
                setSkipDisplayAnimation={setSkipDisplayAnimation}
                isHeld={!!selected}
                onSelectUserItem={({ userItem }) => setSelectedId(userItem?.id)}
                actions={actions}
              />
            )}
          </Box>
          <RollByTicketConfirmModal count={count} {...dialog('confirmByTicket', 'gacha_ticket')} />
          <RollByPointConfirmModal count={count} price={price} {...dialog('confirmByPoint', 'prepaid_point')} />
          <InsufficientTicketModal
            point={price}
            prepaidPointBalance={prepaidPointBalance}
            {...dialog('payByPoints', 'prepaid_point')}
          />
          <GachaSoldOutModal {...state.soldOutModalInfo} />
          <GachaResultOwnedItemModal portfolio={selected} onClose={() => setSelectedId(undefined)} />
        </BaseLayout>
      </SafeAreaContainer>
      <GachaAnimationVideos videoFullscreenRefs={state.videoFullscreenRefs} />
      <DrawingBackdrop open={gachaRolling} />
    </ArtistThemeProvider>
  );
}

/**
 * Fills at least the height of the screen, with the first child taking up the spare room, so a
 * short result still spans the page.
 */
const resultArea = {
  display: 'flex',
  flexDirection: 'column',
  minHeight: '100%',
  // The cards come from below the screen, and their light shines beyond its edges.
  overflow: 'clip',
  '& > *:first-of-type': { flexGrow: 1 },
} as const;

export const GachaResultContainer = createContainer(useGachaResult, GachaResultTemplate);

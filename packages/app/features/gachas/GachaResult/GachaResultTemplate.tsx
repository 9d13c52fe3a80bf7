/*
 * Shows the cards of one gacha order, as a single card or a grid, together with the dialogs that
 * open over them. useGachaResult supplies the cards, the purse and the draw, and only the id of
 * the selected item is kept here. Tapping a card sets that id, the item is looked up among the
 * cards on each render, and closing its modal clears the id. DrawStage gets the same draw that
 * disables the button for drawing again.
 */
import Box from '@mui/material/Box';
import { useState } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { PointPriceChip } from '~/features/wallet/shared/PointPriceChip';
import { useTranslator } from '~/locales/useTranslator';
import { DrawStage } from '../shared/DrawStage';
import { TicketCountPill } from '../shared/TicketCountPill';
import { GachaResultActions } from './GachaResultActions';
import { GachaResultOwnedItemModal } from './GachaResultOwnedItemModal';
import { GachaSoldOutModal } from './GachaSoldOutModal';
import { SingleGachaResultCard } from './SingleGachaResultCard';
import { TenGachaResultGrid } from './TenGachaResultGrid';
import { useGachaResult } from './useGachaResult';

export function GachaResultTemplate({ state, ...actions }: ViewProps<typeof useGachaResult>) {
  const { t } = useTranslator('gachaResult');
  // An id rather than the item itself, so that an open modal shows the item as the latest cards
  // have it, and closes if it is no longer among them.
  const [selectedId, setSelectedId] = useState<string>();
  const { cards, gacha, draw } = state;
  const [firstCard] = cards;
  // An empty list isn't single either, so until the cards arrive the page is named TenGachaResult.
  const isSingle = cards.length === 1;
  // With nothing selected, a card without a userItem matches, as both ids are undefined, but what
  // it yields is empty too and the modal stays closed.
  const selected = cards.find(({ userItem }) => userItem?.id === selectedId)?.userItem;
  // Built once and handed to whichever layout is shown, so both offer the same buttons under the
  // same conditions.
  const nextSteps = (
    <GachaResultActions gacha={gacha} canDraw={state.canDraw} gachaRolling={draw.isDrawing} onDrawAgain={actions.onDrawAgain} />
  );

  // The grid is keyed by the order: another draw mounts a new grid, whose reveal starts from the
  // beginning instead of inheriting the state of the old cards. It is paused while an item is open
  // on top of it.
  return (
    <ArtistThemeProvider artistId={gacha?.artistId}>
      <DrawStage draw={draw} balance={state.balance}>
        <PageFrame
          page={isSingle ? 'SingleGachaResult' : 'TenGachaResult'}
          failure={state.failure}
          sx={{ '& > main': { borderBottom: 0 } }}
          header={{
            title: t('title'),
            right:
              gacha &&
              (gacha.gachaRollType === 'gacha_ticket' ? (
                <TicketCountPill ticket={state.tickets} src={state.ticketPicture} />
              ) : (
                <PointPriceChip point={state.formattedBalance} />
              )),
          }}
        >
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
                actions={nextSteps}
              />
            )}
            {cards.length > 1 && (
              <TenGachaResultGrid
                key={state.gachaOrderId}
                rewardItems={cards}
                skipAnimation={state.skipAnimation}
                setSkipDisplayAnimation={actions.setSkipDisplayAnimation}
                isPaused={!!selected}
                onSelectUserItem={({ userItem }) => setSelectedId(userItem?.id)}
                actions={nextSteps}
              />
            )}
          </Box>
        </PageFrame>
        <GachaSoldOutModal open={state.isTooLate} onClose={actions.onCloseTooLate} />
        <GachaResultOwnedItemModal portfolio={selected} onClose={() => setSelectedId(undefined)} />
      </DrawStage>
    </ArtistThemeProvider>
  );
}

/**
 * Fills at least the height of the page, and its first child takes up the spare room. With
 * border-box the bottom padding counts towards the 100%; otherwise a short result would scroll by
 * the height of the safe area.
 */
const resultArea = {
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  minHeight: '100%',
  // Replaces the frame's transparent border above the home indicator, which the night sky couldn't cover.
  pb: safeAreaStyles.safeAreaBottom,
  // The cards come from below the screen, and their light shines beyond its edges.
  overflow: 'clip',
  '& > *:first-of-type': { flexGrow: 1 },
} as const;

export const GachaResultContainer = createContainer(useGachaResult, GachaResultTemplate);

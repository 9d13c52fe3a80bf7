import Box from '@mui/material/Box';
import { Image } from 'morvel-ui';
import { memo } from 'react';
import { ItemFlipCard } from '~/features/items/shared/ItemFlipCard';
import { gridThumbnail, isSuperRare, type ResultCard } from '../shared/resultCards';
import { GrowLightFrame, GrowLightWrapper, RareGrowLightFrame } from './GrowLightFrame';
import { fadeInKeyframes, popKeyframes, riseKeyframes } from './lights';
import { revealTimings } from './useResultCardReveal';

interface GachaResultCardSlotProps {
  rewardItem: ResultCard;
  rewardItemOrder: number;
  flipped: boolean;
  /** The card is being turned over now. */
  isTurning: boolean;
  skipAnimation: boolean;
  /** The animation was skipped before the card had come in. */
  appearsAtOnce: boolean;
  onSelectUserItem: (card: ResultCard) => void;
}

/**
 * A card in the grid of results. It comes in from below, face down, and turns over in a burst of light. Memoised, so that each
 * turn renders only the cards it changes: all ten together would cost a cheap phone several frames.
 */
export const GachaResultCardSlot = memo(function GachaResultCardSlot(props: GachaResultCardSlotProps) {
  const { rewardItem, rewardItemOrder, flipped, isTurning, skipAnimation, appearsAtOnce, onSelectUserItem } = props;
  const item = rewardItem.userItem?.item;
  const { itemAppear, slide } = revealTimings;
  const appearsAfter = (rewardItemOrder + 1) * itemAppear;
  const rarityIcon = item?.rarityIconImage?.smallUri;
  const Light = rewardItem.fistTimeObtainedRareItem ? RareGrowLightFrame : GrowLightWrapper;

  return (
    <Box
      // A card can't be opened while it lies face down.
      inert={!flipped}
      sx={{
        position: 'relative',
        zIndex: isTurning ? 1 : undefined,
        animation: appearsAtOnce
          ? `${fadeInKeyframes} 600ms ease-out`
          : // Fades in quickly at first, so that the card can be seen on its way in.
            `${riseKeyframes} ${slide}ms ease-in-out ${appearsAfter}ms backwards,
             ${fadeInKeyframes} 5000ms cubic-bezier(0, 0.9, 0.1, 1) ${appearsAfter}ms backwards`,
      }}
    >
      <Box sx={{ position: 'relative' }}>
        {flipped && <GrowLightFrame emphasis={isSuperRare(rewardItem)} blur={skipAnimation ? 20 : 12} />}
        <ItemFlipCard
          loading={!item}
          imageAreaProps={{
            thumbnail: gridThumbnail(rewardItem),
            size: 'medium-small',
            alt: item?.title ?? '',
            onClick: () => onSelectUserItem(rewardItem),
          }}
          flipProps={{ isFlipped: !flipped }}
        />
        {isTurning && !skipAnimation && <Light />}
      </Box>
      <Box sx={{ height: 24, mt: 1, textAlign: 'center' }}>
        {flipped && rarityIcon && (
          <Box
            component={Image}
            src={rarityIcon}
            alt={item.rarity?.name ?? ''}
            height={24}
            sx={{
              '@media (prefers-reduced-motion: no-preference)': { animation: `${popKeyframes} 400ms ease-out 500ms backwards` },
            }}
          />
        )}
      </Box>
    </Box>
  );
});

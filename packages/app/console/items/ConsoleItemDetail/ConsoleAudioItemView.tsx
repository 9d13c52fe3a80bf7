/*
 * Shows an item on the flip card and, unless it is an image, a player that opens from the play
 * button on the card's back.
 */
import Skeleton from '@mui/material/Skeleton';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { ItemAudioModal } from '~/core/media/ItemAudioModal';
import { ItemType } from '~/data/types/schema.generated';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

/** For audio and images, and for any item whose type isn't known yet. */
export function ConsoleAudioItemView(view: ConsoleItemViewProps) {
  const [open, setOpen] = useState(false);
  const flipButton = useFlipButton(view.onFlip);
  const { item } = view;
  // False while the item loads, so neither the play button nor the player exists until the type is
  // known.
  const isPlayable = !!item && item.type !== ItemType.Image;
  // Only the icon differs, as both buttons flip the card.
  const FlipButton = isPlayable && !view.isFlipped ? IconButton.AudioOn : IconButton.Rotate;
  return (
    <ConsoleItemLayout
      {...view}
      onPlay={isPlayable ? () => setOpen(true) : undefined}
      controls={item ? <FlipButton {...flipButton} /> : <Skeleton variant="circular" width={30} height={30} />}
    >
      {isPlayable && <ItemAudioModal open={open} item={item} onClose={() => setOpen(false)} />}
    </ConsoleItemLayout>
  );
}

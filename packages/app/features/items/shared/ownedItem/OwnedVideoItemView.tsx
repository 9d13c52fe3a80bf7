/*
 * Shows a video item, which plays in a modal opened from the back of its card.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { ItemVideoModal } from '~/core/media/ItemVideoModal';
import { OwnedItemLayout, type OwnedItemViewProps, useFlipButton } from './OwnedItemLayout';

export function OwnedVideoItemView(view: OwnedItemViewProps) {
  const [open, setOpen] = useState(false);
  // True on the front of a card that has a resource: the button then shows the video icon, but
  // still only flips the card to its play button. On the back, or without a resource, it is a
  // plain rotate button.
  const isPlayable = !!view.item.resource && !view.isFlipped;
  const flipButton = useFlipButton(view.onReverseThumbnail, isPlayable ? 'VideoPlay' : 'Rotate');
  const FlipButton = isPlayable ? IconButton.Video : IconButton.Rotate;
  return (
    <OwnedItemLayout {...view} size="large" onPlay={() => setOpen(true)} buttons={<FlipButton {...flipButton} />}>
      <ItemVideoModal open={open} item={view.item} onClose={() => setOpen(false)} />
    </OwnedItemLayout>
  );
}

/*
 * Shows a video item on the flip card and plays it in a modal opened from the card's back.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { ItemVideoModal } from '~/core/media/ItemVideoModal';
import { usePrivacyScreen } from '~/core/media/usePrivacyScreen';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

export function ConsoleVideoItemView(view: ConsoleItemViewProps) {
  const [open, setOpen] = useState(false);
  const flipButton = useFlipButton(view.onFlip);
  // Stays on for as long as this view is mounted, not just while the player is open.
  usePrivacyScreen(true);
  // The video icon needs a loaded resource and the card's front.
  const FlipButton = view.item?.resource && !view.isFlipped ? IconButton.Video : IconButton.Rotate;
  return (
    <ConsoleItemLayout {...view} onPlay={() => setOpen(true)} controls={<FlipButton {...flipButton} />}>
      <ItemVideoModal open={open} item={view.item} onClose={() => setOpen(false)} />
    </ConsoleItemLayout>
  );
}

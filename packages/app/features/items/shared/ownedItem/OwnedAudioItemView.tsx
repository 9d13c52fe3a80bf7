/*
 * Lays out an owned sound item, whose play action opens `ItemAudioModal`.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { ItemAudioModal } from '~/core/media/ItemAudioModal';
import { OwnedItemLayout, type OwnedItemViewProps, useFlipButton } from './OwnedItemLayout';

export function OwnedAudioItemView(view: OwnedItemViewProps) {
  const [open, setOpen] = useState(false);
  // The name given to the hook and the button chosen below both follow the side that is up, so
  // change them together: rotate when flipped, audio otherwise.
  const flipButton = useFlipButton(view.onReverseThumbnail, view.isFlipped ? 'Rotate' : 'AudioPlay');
  const FlipButton = view.isFlipped ? IconButton.Rotate : IconButton.AudioOn;
  return (
    <OwnedItemLayout {...view} size="large-square" onPlay={() => setOpen(true)} buttons={<FlipButton {...flipButton} />}>
      <ItemAudioModal open={open} item={view.item} onClose={() => setOpen(false)} />
    </OwnedItemLayout>
  );
}

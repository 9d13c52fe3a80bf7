import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { ItemVideoModal } from '../../../features/items/shared/media/ItemVideoModal';
import { usePrivacyScreen } from '../../../features/items/shared/media/usePrivacyScreen';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

export function ConsoleVideoItemView(view: ConsoleItemViewProps) {
  const [open, setOpen] = useState(false);
  const flipButton = useFlipButton(view.onFlip);
  usePrivacyScreen(true);
  const FlipButton = view.item?.resource && !view.isFlipped ? IconButton.Video : IconButton.Rotate;
  return (
    <ConsoleItemLayout {...view} onPlay={() => setOpen(true)} controls={<FlipButton {...flipButton} />}>
      <ItemVideoModal open={open} item={view.item} onClose={() => setOpen(false)} />
    </ConsoleItemLayout>
  );
}

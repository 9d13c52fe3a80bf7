import Skeleton from '@mui/material/Skeleton';
import { useState } from 'react';
import { IconButton } from 'morvel-ui';
import { ItemAudioModal } from '../../../features/items/shared/media/ItemAudioModal';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

/** Sounds, pictures, and whatever it is while that isn't known. */
export function ConsoleAudioItemView(view: ConsoleItemViewProps) {
  const [open, setOpen] = useState(false);
  const flipButton = useFlipButton(view.onFlip);
  const FlipButton = view.isFlipped ? IconButton.Rotate : IconButton.AudioOn;
  const { item } = view;
  return (
    <ConsoleItemLayout
      {...view}
      onPlay={item && (() => setOpen(true))}
      controls={item ? <FlipButton {...flipButton} /> : <Skeleton variant="circular" width={30} height={30} />}
    >
      {item && <ItemAudioModal open={open} item={item} onClose={() => setOpen(false)} />}
    </ConsoleItemLayout>
  );
}

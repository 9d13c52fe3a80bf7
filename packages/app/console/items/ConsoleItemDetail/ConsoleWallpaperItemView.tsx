/*
 * Shows a wallpaper on the flip card, with a button for its sound if it has one.
 */
import { IconButton } from 'morvel-ui';
import { SoundButton } from '~/core/media/SoundButton';
import { ConsoleItemLayout, type ConsoleItemViewProps, useFlipButton } from './ConsoleItemLayout';

export function ConsoleWallpaperItemView(view: ConsoleItemViewProps) {
  const flipButton = useFlipButton(view.onFlip);
  // A sound button takes the rotate button's place, but a click on the image still flips the card.
  const sound = view.item?.wallpaperResources?.audioResource;
  return (
    <ConsoleItemLayout
      {...view}
      controls={
        sound ? <SoundButton resource={sound} bgcolor="primary.main" color="white" /> : <IconButton.Rotate {...flipButton} />
      }
    />
  );
}

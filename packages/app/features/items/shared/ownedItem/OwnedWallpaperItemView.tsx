/*
 * Shows a wallpaper with a button to set it and, beside that, one for its sound or for flipping
 * the card.
 */
import { IconButton } from 'morvel-ui';
import { SoundButton } from '~/core/media/SoundButton';
import { OwnedItemLayout, type OwnedItemViewProps, roundButton, useFlipButton } from './OwnedItemLayout';

interface OwnedWallpaperItemViewProps extends OwnedItemViewProps {
  customProfileUpdating: boolean;
  onSetWallpaper: () => void;
}

export function OwnedWallpaperItemView({ customProfileUpdating, onSetWallpaper, ...view }: OwnedWallpaperItemViewProps) {
  // Called even if the sound button takes its place, since hooks have to run in the same order on
  // every render.
  const flipButton = useFlipButton(view.onReverseThumbnail);
  // With a sound there is no rotate button; the card can still be flipped by tapping its image,
  // which the layout connects to the same callback.
  const sound = view.item.wallpaperResources?.audioResource;
  return (
    <OwnedItemLayout
      {...view}
      size="large"
      buttons={
        <>
          {sound ? <SoundButton resource={sound} bgcolor="primary.main" color="white" /> : <IconButton.Rotate {...flipButton} />}
          <IconButton.Background {...roundButton} disabled={customProfileUpdating} onClick={onSetWallpaper} />
        </>
      }
    />
  );
}

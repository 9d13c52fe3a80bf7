/*
 * Picks the view that fits the type of an owned item. The props that concern a single type are
 * split off first and handed to that type's view alone; the rest, `view`, goes to whichever view
 * is chosen.
 */
import { OwnedAudioItemView } from './OwnedAudioItemView';
import { OwnedAvatarItemView } from './OwnedAvatarItemView';
import { OwnedImageItemView } from './OwnedImageItemView';
import type { OwnedItemViewProps } from './OwnedItemLayout';
import { OwnedMagazineItemView } from './OwnedMagazineItemView';
import { OwnedMerchItemView } from './OwnedMerchItemView';
import { OwnedTicketItemView } from './OwnedTicketItemView';
import { OwnedVideoItemView } from './OwnedVideoItemView';
import { OwnedWallpaperItemView } from './OwnedWallpaperItemView';

interface OwnedItemTypeViewProps extends OwnedItemViewProps {
  /**
   * Goes to the wallpaper view, which disables its button while this is true.
   */
  customProfileUpdating: boolean;
  onSetAvatar: () => void;
  onSetWallpaper: () => void;
  onUseTicket: (count: number, chooseCount: boolean) => Promise<number>;
}

export function OwnedItemTypeView(props: OwnedItemTypeViewProps) {
  // A new prop for one type has to be taken out here as well, or it stays in `view` and is spread
  // into the views of the other types.
  const { customProfileUpdating, onSetAvatar, onSetWallpaper, onUseTicket, ...view } = props;
  switch (view.item.type) {
    case 'audio':
      return <OwnedAudioItemView {...view} />;
    case 'video':
      return <OwnedVideoItemView {...view} />;
    case 'magazine':
      return <OwnedMagazineItemView {...view} />;
    case 'avatar':
      return <OwnedAvatarItemView {...view} onSetAvatar={onSetAvatar} />;
    case 'wallpaper':
      return <OwnedWallpaperItemView {...view} customProfileUpdating={customProfileUpdating} onSetWallpaper={onSetWallpaper} />;
    case 'merch':
      return <OwnedMerchItemView {...view} />;
    case 'ticket':
      return <OwnedTicketItemView {...view} onUseTicket={onUseTicket} />;
    // A type without a case of its own is shown as an image, so an unknown one still renders
    // something. For the same reason, the compiler doesn't point out a missing case.
    default:
      return <OwnedImageItemView {...view} />;
  }
}

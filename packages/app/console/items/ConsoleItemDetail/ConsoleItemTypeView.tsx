/*
 * Picks the view that fits the item's type and hands it the card's props. Only avatars and tickets
 * need more than those, so their extra props are taken out first and passed to no other view.
 */
import { ConsoleAudioItemView } from './ConsoleAudioItemView';
import { ConsoleAvatarItemView } from './ConsoleAvatarItemView';
import type { ConsoleItemViewProps } from './ConsoleItemLayout';
import { ConsoleMagazineItemView } from './ConsoleMagazineItemView';
import { ConsoleMerchItemView } from './ConsoleMerchItemView';
import { ConsoleTicketItemView, type TicketControls } from './ConsoleTicketItemView';
import { ConsoleVideoItemView } from './ConsoleVideoItemView';
import { ConsoleWallpaperItemView } from './ConsoleWallpaperItemView';

interface ConsoleItemTypeViewProps extends ConsoleItemViewProps {
  onSettingAvatar: () => Promise<unknown>;
  ticket: TicketControls;
}

export function ConsoleItemTypeView({ onSettingAvatar, ticket, ...view }: ConsoleItemTypeViewProps) {
  // While the item loads, its type is undefined and the default view shows the skeleton. When a
  // type such as 'video' arrives, another component mounts with its own fresh state, but the flip
  // state survives because the parent holds it.
  switch (view.item?.type) {
    case 'avatar':
      return <ConsoleAvatarItemView {...view} onSettingAvatar={onSettingAvatar} />;
    case 'magazine':
      return <ConsoleMagazineItemView {...view} />;
    case 'merch':
      return <ConsoleMerchItemView {...view} />;
    case 'video':
      return <ConsoleVideoItemView {...view} />;
    case 'wallpaper':
      return <ConsoleWallpaperItemView {...view} />;
    case 'ticket':
      return <ConsoleTicketItemView {...view} {...ticket} />;
    default:
      return <ConsoleAudioItemView {...view} />;
  }
}

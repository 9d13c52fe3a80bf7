/*
 * Gathers the actions on one owned item into a single object, so a screen needs just this hook.
 * Sharing and tickets are delegated to hooks of their own, while avatar, wallpaper and protection
 * are mutations sent from here with the id of the item.
 */
import { useMutation } from '~/data/client/useMutation';
import type { PortfolioConnectionFragment } from '~/data/documents/fragments/PortfolioConnection.generated';
import { UpdateCustomProfileDocument } from '~/data/documents/UpdateCustomProfile.generated';
import { ProtectUserItemDocument } from './ProtectUserItem.generated';
import { useShareOwnedItem } from './useShareOwnedItem';
import { useTickets } from './useTickets';

export type OwnedItem = PortfolioConnectionFragment;

/** What an owner can do with an item. */
export function useOwnedItemActions(owned: OwnedItem | null | undefined) {
  const [updateCustomProfile] = useMutation(UpdateCustomProfileDocument);
  const [protectUserItem] = useMutation(ProtectUserItemDocument);
  const onClickShare = useShareOwnedItem(owned?.item);
  const onUseTicket = useTickets(owned);
  const id = owned?.item?.id ?? '';

  return {
    onClickShare,
    onUseTicket,
    /** These three reject on failure; the caller shows the error. */
    onSettingAvatar: () => updateCustomProfile({ variables: { updateCustomProfileInputs: { avatarItemId: id } } }),
    // Sends the wallpaper field alone, just as the avatar action sends its own, so neither names
    // the other's setting.
    onSettingWallpaper: () => updateCustomProfile({ variables: { updateCustomProfileInputs: { wallpaperItemId: id } } }),
    // A toggle worked out from the item as last rendered: a protected one sends false, and one
    // whose flag is false or not there sends true.
    onProtectUserItem: () => protectUserItem({ variables: { inputs: { id, isUserProtected: !owned?.isUserProtected } } }),
  };
}

import { type ArtistUpdateItemInput, ItemType } from '~/data/types/schema.generated';
import type { ConsoleItemForm } from '../shared/itemForm';
import type { AttachedFile } from '../../shell/useFileUpload';

/** A new file by its path, null for one that was taken away; nothing: the stored one stays. */
function change(now: AttachedFile | null, stored: AttachedFile | null) {
  if (now?.imageUploadPath) return now.imageUploadPath;
  return stored && !now ? null : undefined;
}

/** What is sent of an item's form. `stored` is the form as the item fills it. */
export function updateItemInput(form: ConsoleItemForm, stored: ConsoleItemForm): ArtistUpdateItemInput {
  const { type, title, description, isPremium, thumbnailType, metadata } = form;
  const file = change(form.resource, stored.resource);
  const back = change(form.thumbnailBackResource, stored.thumbnailBackResource);
  const wallpaperResourcePath = type === ItemType.Wallpaper && form.wallpaperResource?.imageUploadPath;
  const avatarResourcePath = type === ItemType.Avatar && form.avatarResource?.imageUploadPath;
  const ticket = metadata?.ticket;
  return {
    title,
    description,
    price: form.hasPrice ? form.price : 0,
    issuedNumber: form.hasIssuedNumber ? form.issuedNumber : null,
    purchaseLimitByUser: form.hasPurchaseLimitByUser ? form.purchaseLimitByUser : null,
    // A note that was typed and taken back is none, as before.
    metadata: ticket ? { ticket: { ...ticket, note: ticket.note || null } } : metadata,
    // Empty, they mean the present pictures.
    thumbnail: form.thumbnailResource?.imageUploadPath ?? '',
    thumbnailBack: back === undefined ? '' : back,
    ...(isPremium !== stored.isPremium && { isPremium }),
    ...(thumbnailType !== stored.thumbnailType && { thumbnailType }),
    ...(file !== undefined && { resource: file === null ? null : { tmpPath: file } }),
    ...(wallpaperResourcePath && { wallpaperResources: { wallpaperResourcePath } }),
    ...(avatarResourcePath && { avatarResources: { avatarResourcePath } }),
  };
}

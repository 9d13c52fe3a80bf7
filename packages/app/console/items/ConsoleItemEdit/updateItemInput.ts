import { type ArtistUpdateItemInput, ItemType } from '~/data/types/schema.generated';
import type { AttachedFile } from '../../shell/useFileUpload';
import type { ConsoleItemForm } from '../shared/itemForm';

/** The path of a new file, null when the stored one was removed, undefined when it stays. */
function getFileChange(now: AttachedFile | null, stored: AttachedFile | null) {
  if (now?.imageUploadPath) return now.imageUploadPath;
  return stored && !now ? null : undefined;
}

/** The input for the changed form. `stored` is the form as it was at the start. */
export function updateItemInput(form: ConsoleItemForm, stored: ConsoleItemForm): ArtistUpdateItemInput {
  const { type, title, description, isPremium, thumbnailType, metadata } = form;
  const file = getFileChange(form.resource, stored.resource);
  const back = getFileChange(form.thumbnailBackResource, stored.thumbnailBackResource);
  const wallpaperResourcePath = type === ItemType.Wallpaper && form.wallpaperResource?.imageUploadPath;
  const avatarResourcePath = type === ItemType.Avatar && form.avatarResource?.imageUploadPath;
  const ticket = metadata?.ticket;
  return {
    title,
    description,
    price: form.hasPrice ? form.price : 0,
    issuedNumber: form.hasIssuedNumber ? form.issuedNumber : null,
    purchaseLimitByUser: form.hasPurchaseLimitByUser ? form.purchaseLimitByUser : null,
    // An empty note is sent as null, which is what a new item has.
    metadata: ticket ? { ticket: { ...ticket, note: ticket.note || null } } : metadata,
    // An empty string keeps the stored image.
    thumbnail: form.thumbnailResource?.imageUploadPath ?? '',
    thumbnailBack: back === undefined ? '' : back,
    ...(isPremium !== stored.isPremium && { isPremium }),
    ...(thumbnailType !== stored.thumbnailType && { thumbnailType }),
    ...(file !== undefined && { resource: file === null ? null : { tmpPath: file } }),
    ...(wallpaperResourcePath && { wallpaperResources: { wallpaperResourcePath } }),
    ...(avatarResourcePath && { avatarResources: { avatarResourcePath } }),
  };
}

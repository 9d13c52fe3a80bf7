/*
 * Turns an item as the server returned it into the values of the item form, so that editing starts
 * from what is stored. Each optional number is split into a switch and a value, and missing values
 * get defaults. Stored files become attachments without an upload path, which is how
 * updateItemInput tells them from newly uploaded ones.
 */
import { dayInJapan } from '~/data/dates/DateUtil';
import type { ItemSelectBoxFragment } from '~/data/documents/fragments/ItemSelectBox.generated';
import { ItemThumbnailType, ItemType } from '~/data/types/schema.generated';
import type { AttachedFile } from '../../shell/useFileUpload';
import type { ConsoleItemForm } from '../shared/itemForm';

/**
 * A missing or empty address counts as no file. The address doubles as the id, and the name is its
 * last path segment without the query: 'a/b/song.mp3?v=1' gives 'song.mp3'.
 */
function toAttachedFile(file: { uri?: string | null } | null | undefined): AttachedFile | null {
  if (!file?.uri) return null;
  return { id: file.uri, resourceName: file.uri.split('?')[0]?.split('/').at(-1) ?? '', imageUrl: file.uri };
}

/**
 * A stored 0 is a number too, so it switches its limit on; a test for truth would switch it off.
 */
const isNumber = (value: unknown) => typeof value === 'number';

/** Fills the form with a stored item. */
export function toItemForm(item: ItemSelectBoxFragment): ConsoleItemForm {
  const { type, thumbnail, metadata, receptionPeriod, avatarResources, wallpaperResources } = item;
  const { description, note, expirationTerm } = metadata?.ticket ?? {};
  const endedAt = receptionPeriod?.endedAt;
  // For these two types the form's resource is the sound. The lookup below asks with `in`, not for
  // a value, so an avatar without a voice gets null and doesn't fall back to item.resource.
  const sounds: Partial<Record<ItemType, typeof item.resource>> = {
    [ItemType.Avatar]: avatarResources?.voiceResource ?? null,
    [ItemType.Wallpaper]: wallpaperResources?.audioResource ?? null,
  };
  return {
    type,
    title: item.title,
    description: item.description ?? null,
    isPremium: item.isPremium ?? false,
    hasPrice: (item.price ?? 0) > 0,
    price: item.price ?? 0,
    hasIssuedNumber: isNumber(item.issuedNumber),
    issuedNumber: item.issuedNumber ?? null,
    hasPurchaseLimitByUser: isNumber(item.purchaseLimitByUser),
    purchaseLimitByUser: item.purchaseLimitByUser ?? null,
    thumbnailType: item.thumbnailType ?? ItemThumbnailType.Rectangle,
    thumbnail: '',
    thumbnailBack: '',
    copyrights: [],
    ...(type === ItemType.Ticket && {
      metadata: { ticket: { description: description ?? '', note: note ?? null, expirationTerm: expirationTerm ?? null } },
    }),
    ...(type === ItemType.Merch && {
      metadata: { merch: { receptionPeriod: { endedAt: endedAt ? dayInJapan(endedAt) : null } } },
    }),
    resource: toAttachedFile(type in sounds ? sounds[type] : item.resource),
    avatarResource: toAttachedFile(avatarResources?.avatarResource),
    wallpaperResource: toAttachedFile(wallpaperResources?.wallpaperResource),
    thumbnailResource: toAttachedFile(thumbnail?.front),
    thumbnailBackResource: toAttachedFile(thumbnail?.back),
  };
}

/*
 * Turns the form into the input of the create mutation. The common fields are set first, and then
 * a function chosen by item type adds its own. Picking fields per type matters because the form
 * can hold values that the chosen type doesn't use.
 */
import { type CreateItemInput, ItemType } from '~/data/types/schema.generated';
import type { ConsoleItemForm } from '../shared/itemForm';

type Override = (form: ConsoleItemForm) => Partial<CreateItemInput>;

/**
 * For types whose content is a single uploaded file.
 */
const mainFile: Override = ({ resourceId }) => ({ resourceId });

/** What each type sends besides the common fields, and nothing else: the form may hold more. */
const itemTypeInputOverrides: Record<ItemType, Override> = {
  audio: mainFile,
  video: mainFile,
  magazine: mainFile,
  // The files go into their own object, so resourceId is null. Without wallpaper resources the
  // default supplies an empty ID, and an empty or missing audio ID is left out entirely.
  wallpaper: ({ wallpaperResources: { wallpaperResourceId, audioResourceId } = { wallpaperResourceId: '' } }) => ({
    resourceId: null,
    isDownloadable: true,
    wallpaperResources: { wallpaperResourceId, ...(audioResourceId && { audioResourceId }) },
  }),
  avatar: ({ avatarResources: { avatarResourceId, voiceResourceId } = { avatarResourceId: '' } }) => ({
    resourceId: null,
    avatarResources: { avatarResourceId, ...(voiceResourceId && { voiceResourceId }) },
  }),
  // Only the merch part is passed on, so ticket data in the same form stays behind.
  merch: ({ metadata }) => ({ isDownloadable: false, metadata: { merch: metadata?.merch } }),
  ticket: ({ metadata }) => ({ metadata: { ticket: metadata?.ticket } }),
  // Unlike the other types, an image passes on every resource field unchanged.
  image: ({ resourceId, wallpaperResources, avatarResources, metadata }) => ({
    resourceId,
    isDownloadable: true,
    wallpaperResources,
    avatarResources,
    metadata,
  }),
};

/**
 * The form's switches win over the values beside them: with hasPrice off, a price of 300 is sent
 * as 0, while a limit that is off is sent as null. A ticket's common description is null, as its
 * text travels in the ticket metadata. The type's own fields are spread last and would replace
 * common ones of the same name.
 */
export function createItemInput(form: ConsoleItemForm, artistId: string): CreateItemInput {
  const { type, title, description, isPremium, thumbnail, thumbnailBack, thumbnailType, copyrights } = form;
  return {
    artistId,
    type,
    title,
    description: type === ItemType.Ticket ? null : description,
    price: form.hasPrice ? form.price : 0,
    issuedNumber: form.hasIssuedNumber ? form.issuedNumber : null,
    purchaseLimitByUser: form.hasPurchaseLimitByUser ? form.purchaseLimitByUser : null,
    isPremium,
    thumbnail,
    ...(thumbnailBack && { thumbnailBack }),
    thumbnailType,
    copyrights,
    // The type comes from the URL. The server refuses one that doesn't exist.
    ...itemTypeInputOverrides[type]?.(form),
  };
}

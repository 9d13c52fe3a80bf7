/*
 * Turns the input of the item forms into the part of an item record that is to be stored. Both
 * readers check the files a form needs, then hand the shared fields to `readCommon`, which checks
 * them and leaves out whatever didn't change. Uploads are kept only after the checks have passed,
 * because `keepUpload` runs while the result is being built. New items refer to files by the id of
 * an uploaded resource, changes by the path of an upload.
 */
import { keepUpload } from '../storage/uploads.ts';
import type { Item, ItemType, Media } from '../world/items.ts';
import { uploadedResources } from '../world/uploadedResources.ts';
import { assertValid, hasLength, localized } from './formRules.ts';

interface ItemMetadataInput {
  merch?: { receptionPeriod?: { endedAt?: string | null } | null } | null;
  ticket?: Item['ticket'] | null;
}

/** Input of the console's two item forms, for new items and for changes. A field that is left out stays as it is. */
interface CommonInput {
  title?: string | null;
  description?: string | null;
  price?: number | null;
  /**
   * Null and left out differ here: null is stored, while a missing value leaves the number
   * unchanged.
   */
  issuedNumber?: number | null;
  purchaseLimitByUser?: number | null;
  isPremium?: boolean | null;
  thumbnailType?: Item['thumbnailType'] | null;
  /** Path of an upload; empty: the image stays. */
  thumbnail?: string | null;
  /** The same; null removes the image. */
  thumbnailBack?: string | null;
  metadata?: ItemMetadataInput | null;
}

/**
 * The files are ids of resources, which `readNewItem` accepts only if they belong to the same
 * artist.
 */
export interface CreateItemInput extends CommonInput {
  artistId?: string | null;
  type: ItemType;
  isDownloadable?: boolean | null;
  resourceId?: string | null;
  wallpaperResources?: { wallpaperResourceId?: string | null; audioResourceId?: string | null } | null;
  avatarResources?: { avatarResourceId?: string | null; voiceResourceId?: string | null } | null;
}

export interface ArtistUpdateItemInput extends CommonInput {
  /** A new main file, for wallpapers and avatars the sound; null removes it. */
  resource?: { tmpPath: string } | null;
  wallpaperResources?: { wallpaperResourcePath: string } | null;
  avatarResources?: { avatarResourcePath: string } | null;
}

const texts = {
  title: localized('アイテム名は1〜50文字で入力してください。', 'The item name must have 1 to 50 characters.'),
  text: localized('1〜500文字で入力してください。', 'Please enter 1 to 500 characters.'),
  price: localized('価格は100〜100000で入力してください。', 'The price must be from 100 to 100000.'),
  number: localized('1〜100000で入力してください。', 'Please enter 1 to 100000.'),
  issued: localized('発行済みの数より少なくすることはできません。', 'There are more copies than that already.'),
  date: localized('申請期限を入力してください。', 'Please enter the application deadline.'),
  file: localized('ファイルを選択してください。', 'Please choose a file.'),
};

/**
 * Absent values pass, so a field that must be filled in needs a check of its own. Both limits are
 * included: with a minimum of 100, 100 passes and 99 doesn't.
 */
const isWithin = (value: number | null | undefined, min: number, max = 100_000) =>
  value === null || value === undefined || (value >= min && value <= max);

/** The end of a day in Japan, of a text like "2024/05/31". */
function endOfDay(date: string | null | undefined) {
  // "2024/05/31" becomes "2024-05-31T23:59:59+09:00", so the whole last day still counts. A
  // missing text or another format gives NaN, and so does a month like 13, and the caller sees
  // undefined.
  const end = /^\d{4}\/\d\d\/\d\d$/.test(date ?? '') ? Date.parse(`${date?.replaceAll('/', '-')}T23:59:59+09:00`) : Number.NaN;
  return Number.isNaN(end) ? undefined : end;
}

/**
 * The types listed here can't be without a main file, and the value is the kind of file they take.
 * Adding a type therefore also makes its file mandatory in both forms.
 */
const fileTypes: Partial<Record<ItemType, string>> = { audio: 'audio/', video: 'video/', magazine: 'application/pdf' };

/** The common fields as the item's record has them. `issued`: how many copies there are already. */
function readCommon(input: CommonInput, item: Pick<Item, 'type' | 'artistId'> & Partial<Item>, issued: number): Partial<Item> {
  const { title, description, price, issuedNumber, purchaseLimitByUser, metadata } = input;
  // Tickets have their text in the metadata, so their plain description is neither checked nor
  // stored.
  const isTicket = item.type === 'ticket';
  const deadline = endOfDay(metadata?.merch?.receptionPeriod?.endedAt);
  // Undefined means unchanged and is skipped, but a null title or description counts as empty and
  // is refused. A price of 0 is allowed beside the range, for an item that is not for sale. With
  // 30 copies issued, a limit of 20 is refused and 30 passes. Metadata that is sent for merch or a
  // ticket must be complete.
  assertValid([
    [title !== undefined && !hasLength(title, 50), 'title', texts.title],
    [!isTicket && description !== undefined && !hasLength(description, 500), 'description', texts.text],
    [price !== undefined && price !== 0 && !isWithin(price, 100), 'price', texts.price],
    [!isWithin(issuedNumber, 1), 'issuedNumber', texts.number],
    [typeof issuedNumber === 'number' && issuedNumber < issued, 'issuedNumber', texts.issued],
    [!isWithin(purchaseLimitByUser, 1), 'purchaseLimitByUser', texts.number],
    [isTicket && !!metadata && !hasLength(metadata.ticket?.description, 500), 'metadata.ticket.description', texts.text],
    [item.type === 'merch' && !!metadata && !deadline, 'metadata.merch.receptionPeriod.endedAt', texts.date],
  ]);

  const keepImage = (path: string, field: string) => keepUpload(path, item.artistId, 'image/', field);
  // Only a step across zero changes the sales status: from 0 to 500 makes the item active, from
  // 500 to 0 stops it, and from 500 to 800 leaves the status alone. A new item has no earlier
  // price and counts as not for sale.
  const wasForSale = Boolean(item.price);
  // A condition that fails spreads nothing, so the key is missing from the result instead of being
  // undefined. The purchase limit is the exception: null becomes an explicit undefined, which
  // stands for no limit.
  return {
    ...(title && { title }),
    ...(description !== undefined && !isTicket && { description }),
    ...(typeof price === 'number' && { price }),
    ...(typeof price === 'number' && price > 0 !== wasForSale && { salesStatus: price > 0 ? 'active' : 'stopped' }),
    ...(issuedNumber !== undefined && { issuedNumber }),
    ...(purchaseLimitByUser !== undefined && { purchaseLimitByUser: purchaseLimitByUser ?? undefined }),
    ...(typeof input.isPremium === 'boolean' && { isPremium: input.isPremium }),
    ...(input.thumbnailType && { thumbnailType: input.thumbnailType }),
    ...(input.thumbnail && { front: keepImage(input.thumbnail, 'thumbnail') }),
    ...(input.thumbnailBack && { back: keepImage(input.thumbnailBack, 'thumbnailBack') }),
    ...(input.thumbnailBack === null && { back: null }),
    ...(isTicket && metadata?.ticket && { ticket: metadata.ticket }),
    ...(deadline && { receptionPeriod: { startedAt: item.receptionPeriod?.startedAt ?? 0, endedAt: deadline } }),
  };
}

export function readNewItem(input: CreateItemInput, artistId: string): Partial<Item> {
  const { type, resourceId, wallpaperResources, avatarResources } = input;
  // A resource of another artist gives null just like an unknown id, so it ends in the same
  // "choose a file" error.
  const file = (id: string | null | undefined): Media | null => {
    const resource = uploadedResources.get(id);
    return resource?.ownerId === artistId ? { uri: resource.uri } : null;
  };
  const resource = file(resourceId);
  const wallpaper = file(wallpaperResources?.wallpaperResourceId);
  const avatar = file(avatarResources?.avatarResourceId);
  // These checks throw before `readCommon` runs, so a form with a missing file and a bad title
  // reports the file first.
  assertValid([
    [!input.thumbnail, 'thumbnail', texts.file],
    [type in fileTypes && !resource, 'resourceId', texts.file],
    [type === 'wallpaper' && !wallpaper, 'wallpaperResources.wallpaperResourceId', texts.file],
    [type === 'avatar' && !avatar, 'avatarResources.avatarResourceId', texts.file],
  ]);
  // Left out, these would pass as "unchanged".
  const { title = null, description = null } = input;
  // The empty metadata has a purpose too: it makes the checks for merch and tickets run, so a new
  // one can't go without its deadline or its text. A missing price becomes 0.
  const common = { ...input, title, description, price: input.price ?? 0, metadata: input.metadata ?? {} };
  return {
    ...readCommon(common, { type, artistId }, 0),
    isDownloadable: input.isDownloadable ?? false,
    resource,
    ...(wallpaper && { wallpaper: { picture: wallpaper, sound: file(wallpaperResources?.audioResourceId) } }),
    ...(avatar && { avatar: { picture: avatar, voice: file(avatarResources?.voiceResourceId) } }),
  };
}

export function readItemChange(input: ArtistUpdateItemInput, item: Item, issued: number): Partial<Item> {
  const { type, artistId, avatar, wallpaper } = item;
  const media = (path: string, kind: string, field: string): Media => ({ uri: keepUpload(path, artistId, kind, field) });
  // Passes on the three states of the input: undefined for unchanged, null for removed, otherwise
  // the kept upload. A type without an entry in `fileTypes` falls back to an image.
  const file = (kind = 'image/') => input.resource && media(input.resource.tmpPath, kind, 'resource');
  const changesFile = input.resource !== undefined;
  // For these two types the `resource` of the input is the sound, so it must not end up in the
  // item's own `resource`.
  const isResourceSound = Boolean(avatar ?? wallpaper);
  // Audio, video and magazines can have their main file replaced but not removed.
  assertValid([[input.resource === null && type in fileTypes, 'resource', texts.file]]);

  const { wallpaperResourcePath } = input.wallpaperResources ?? {};
  const { avatarResourcePath } = input.avatarResources ?? {};
  // `readCommon` has to come first: the parts are evaluated in order, so its checks can still
  // refuse the form before any of the files below are kept. Picture and sound are stored as one
  // object, so the part that didn't change is copied from the item.
  return {
    ...readCommon(input, item, issued),
    ...(changesFile && !isResourceSound && { resource: file(fileTypes[type]) ?? null }),
    ...(wallpaper && {
      wallpaper: {
        picture: wallpaperResourcePath ? media(wallpaperResourcePath, 'image/', 'wallpaperResources') : wallpaper.picture,
        sound: changesFile ? (file('audio/') ?? null) : wallpaper.sound,
      },
    }),
    ...(avatar && {
      avatar: {
        picture: avatarResourcePath ? media(avatarResourcePath, 'image/', 'avatarResources') : avatar.picture,
        voice: changesFile ? (file('audio/') ?? null) : avatar.voice,
      },
    }),
  };
}

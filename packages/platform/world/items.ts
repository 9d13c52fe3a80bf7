import { now } from './clock.ts';
import { onAccountDeleted, users } from './people.ts';
import { onChange, type Row, table } from './store.ts';

export type ItemType = 'ticket' | 'audio' | 'video' | 'image' | 'magazine' | 'avatar' | 'wallpaper' | 'merch';
export type RarityId = 'common' | 'rare' | 'superrare';

/** A file of an item, by its URL in the file storage. */
export interface Media {
  uri: string;
  /** URLs of the encrypted forms; a file with them plays only with a licence. */
  dashUri?: string;
  hlsUri?: string;
  /** Id and key of the licence, in hexadecimal digits. */
  licence?: { keyId: string; key: string };
}

export interface NftChain {
  chainName: string;
  royalty: number;
}

export interface Item extends Row {
  artistId: string;
  title: string;
  type: ItemType;
  description: string | null;
  rarityId: RarityId | null;
  /** URLs of the images on its two sides. */
  front: string | null;
  back: string | null;
  thumbnailType: 'rectangle' | 'square' | 'passthrough';
  /** How many copies there may ever be; null: any number. */
  issuedNumber: number | null;
  /** The file that owners may open. All others only get the images of `avatar` and `wallpaper`. */
  resource: Media | null;
  avatar?: { picture: Media; voice: Media | null };
  wallpaper?: { picture: Media; sound: Media | null };
  ticket?: { description: string | null; note: string | null; expirationTerm: 'halfyear' | 'oneyear' | null };
  /** When the delivery of a merchandise item can be requested. */
  receptionPeriod?: { startedAt: number; endedAt: number };
  /** Where copies can be issued as NFTs, with the artist's part of each resale in percent. */
  chains?: NftChain[];
  /** When it was registered on the chain. */
  voucherAt?: number;
  isDownloadable?: boolean;
  isPublished: boolean;
  createdAt: number;
  /** When it is released; unset: at once. */
  publishedAt?: number;
  /** The price of one copy in the artist's store, in points; 0: free. Unset: it was never for sale. */
  price?: number;
  salesStatus?: 'active' | 'stopped';
  /** How many copies one fan may buy; unset: any number. */
  purchaseLimitByUser?: number;
  /** How many copies the store has sold. */
  purchasedNumber?: number;
  /** For the artist's members only. */
  isPremium?: boolean;
  /** Deleted by its artist. Fans keep their copies, and orders their title and image. */
  isDeleted?: boolean;
}

/** One copy of an item. Its id is the secret of its QR code until somebody owns it. */
export interface Serial extends Row {
  itemId: string;
  serialNumber: number;
  ownerId: string | null;
  obtainedAt: number | null;
  /** Offered in a trade that is still open. */
  isProtected: boolean;
  usedAt: number | null;
  expiredAt: number | null;
  /** On the chain; unset: the platform makes one up. */
  tokenId?: string;
}

/** Whether a fan keeps an item out of trades. Its id is "FAN:ITEM". */
interface HoldingNote extends Row {
  isUserProtected: boolean;
}

/** How a fan got a copy, for the history. */
export interface ItemOrder extends Row {
  userId: string;
  itemId: string;
  /** What was paid for this copy, in points. */
  price: number;
  /** From the artist's store; any other copy was drawn, claimed or given. */
  isPurchase?: boolean;
  /** `price` is an amount of money then. */
  isPaidInYen?: boolean;
  createdAt: number;
}

/** What a fan shows in the profile. */
export interface CustomProfile extends Row {
  avatarItemId: string | null;
  wallpaperItemId: string | null;
}

export const items = table<Item>('Item');
export const serials = table<Serial>('ItemSerial');
export const holdingNotes = table<HoldingNote>('HoldingNote');
export const itemOrders = table<ItemOrder>('ItemOrder');
export const customProfiles = table<CustomProfile>('CustomProfile');

export const rarityNames: Record<RarityId, string> = { common: 'Common', rare: 'Rare', superrare: 'Super Rare' };

/** Whether an item is published, and its release date has come. */
export const isReleased = ({ isPublished, isDeleted, publishedAt = 0 }: Item) =>
  isPublished && !isDeleted && publishedAt <= now();

export const isExpired = ({ expiredAt }: Serial) => expiredAt !== null && expiredAt <= now();

/** An index of each fan's copies by item, rebuilt after a change: long lists look up every item of a fan. */
let byOwner: Map<string, Map<string, Serial[]>> | undefined;
onChange(() => {
  byOwner = undefined;
});

function ownedSerials() {
  if (byOwner) return byOwner;
  byOwner = new Map();
  for (const serial of serials.all()) {
    if (!serial.ownerId) continue;
    const holdings = byOwner.get(serial.ownerId) ?? new Map<string, Serial[]>();
    const copies = holdings.get(serial.itemId) ?? [];
    copies.push(serial);
    byOwner.set(serial.ownerId, holdings.set(serial.itemId, copies));
  }
  return byOwner;
}

/** A fan's copies of one item. */
export const serialsOf = (userId: string | null | undefined, itemId: string): Serial[] =>
  (userId && ownedSerials().get(userId)?.get(itemId)) || [];

/** All items that a fan owns, with their copies. */
export const holdingsOf = (userId: string): [itemId: string, copies: Serial[]][] => [...(ownedSerials().get(userId) ?? [])];

export const isSetInProfile = (userId: string, itemId: string) => {
  const profile = customProfiles.get(userId);
  return profile?.avatarItemId === itemId || profile?.wallpaperItemId === itemId;
};

/** Whether others see what a fan owns. */
export const showsItems = (userId: string) => !users.get(userId)?.settings?.privacy?.item;

onAccountDeleted((userId) => {
  for (const serial of serials.where(({ ownerId }) => ownerId === userId)) serials.delete(serial.id);
  for (const order of itemOrders.where((each) => each.userId === userId)) itemOrders.delete(order.id);
  for (const note of holdingNotes.where(({ id }) => id.startsWith(`${userId}:`))) holdingNotes.delete(note.id);
  customProfiles.delete(userId);
});

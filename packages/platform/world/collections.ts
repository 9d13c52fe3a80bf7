import { minute, now } from './clock.ts';
import { items, type NftChain, serialsOf } from './items.ts';
import { type Row, table } from './store.ts';

export interface Collection extends Row {
  artistId: string;
  title: string;
  description: string | null;
  /** URL of its image. */
  thumbnail: string | null;
  /** Sections in order; a collection without any is one plain list. */
  labels: { id: string; name: string }[];
  /** How its items are issued as NFTs; it never changes. */
  nft?: { salesType: 'nft_sales' | 'user_activation'; chains: NftChain[] };
  status: 'published' | 'unpublished' | 'archived';
  /** Before that, only its artist sees it. */
  openedAt: number;
  /** From then on, only its artist sees it again. Unset: it stays open. */
  endedAt?: number;
  createdAt: number;
}

/** An item in a collection. */
export interface CollectionItem extends Row {
  collectionId: string;
  itemId: string;
  labelId: string | null;
  order: number;
  /** Unset: long ago. */
  addedAt?: number;
}

/** A collection that a fan has begun, by owning an item in it. */
export interface UserCollection extends Row {
  userId: string;
  collectionId: string;
  createdAt: number;
}

export const collections = table<Collection>('Collection');
export const collectionItems = table<CollectionItem>('CollectionItem');
export const userCollections = table<UserCollection>('UserCollection');

/** Whether fans can see a collection now; otherwise only its artist can. */
export const isOpen = ({ status, openedAt, endedAt = Number.POSITIVE_INFINITY }: Collection) =>
  status === 'published' && openedAt <= now() && now() < endedAt;

export const itemsOfCollection = (collectionId: string) =>
  collectionItems
    .where((each) => each.collectionId === collectionId && !items.get(each.itemId)?.isDeleted)
    .sort((one, other) => one.order - other.order);

/** How long an artist may take to sign for an item of an NFT collection. */
const signingTerm = 10 * minute;

/** Removes from NFT collections the items that their artist hasn't signed for in time: no fan could issue them as NFTs. */
export function settleCollections() {
  const late = collectionItems.where(
    ({ collectionId, itemId, addedAt }) =>
      addedAt !== undefined &&
      addedAt + signingTerm <= now() &&
      !items.get(itemId)?.voucherAt &&
      !!collections.get(collectionId)?.nft,
  );
  for (const { id } of late) collectionItems.delete(id);
}

/** How many copies a fan owns of each item in a collection. */
export const ownedInCollection = (userId: string, collectionId: string) =>
  itemsOfCollection(collectionId).map(({ id, itemId }) => ({ itemId: id, ownedCount: serialsOf(userId, itemId).length }));

export const userCollectionId = (userId: string, collectionId: string) => `${collectionId}:${userId}`;

/** Begins a fan's collections that an item belongs to. Has to be called for each new copy, and for each owner of an added item. */
export function beginCollections(userId: string, itemId: string, createdAt: number) {
  for (const { collectionId } of collectionItems.where((each) => each.itemId === itemId)) {
    const id = userCollectionId(userId, collectionId);
    if (!userCollections.get(id)) userCollections.put({ id, userId, collectionId, createdAt });
  }
}

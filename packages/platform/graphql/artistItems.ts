/*
 * Lets a signed-in artist list, create, edit, publish, sell and delete items, and see the orders
 * for them. Changes to an existing item pass through requireOwnItem before anything is written.
 * What a new or edited item may contain is decided by readNewItem and readItemChange, whose
 * results are merged into the stored record. Deletion only sets a mark, so code that reads items
 * directly has to check isDeleted itself. Figures such as usedNumber are worked out from other
 * stores when a query asks for them.
 */
import { keepUpload } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import { collectionItems, collections } from '../world/collections.ts';
import { type Item, type ItemOrder, itemOrders, items, serials } from '../world/items.ts';
import { users } from '../world/people.ts';
import { newId } from '../world/store.ts';
import { uploadedResources } from '../world/uploadedResources.ts';
import { type Context, type Resolvers, viewerArtist } from './context.ts';
import { type ArtistUpdateItemInput, type CreateItemInput, readItemChange, readNewItem } from './itemInput.ts';
import { type PageInput, page } from './page.ts';
import { notAllowed, notFound, Refusal } from './refusal.ts';

/** One of the signed-in artist's items. */
function requireOwnItem(id: string, context: Context): Item {
  const item = items.get(id);
  // Unknown, deleted and other artists' items all look the same to the caller. A deleted item can
  // therefore not be edited, published or deleted again.
  if (item?.artistId !== viewerArtist(context).id || item.isDeleted) throw notFound();
  return item;
}

const itemInNftCollection = () =>
  new Refusal(
    { ja: 'NFTコレクションのアイテムは削除できません。', en: 'Items of an NFT collection cannot be deleted.' },
    { errorCode: 'ITEM_IN_NFT_COLLECTION' },
  );

/**
 * Makes a resolver that applies a fixed set of changes to one item. The four publish and sale
 * mutations below differ only in that set, and all get the ownership check from here.
 */
const change =
  (changes: Partial<Item>) =>
  (_: unknown, { id }: { id: string }, context: Context) =>
    items.patch(requireOwnItem(id, context).id, changes);

/**
 * Orders hold no artist, so each one is traced through its item. Only an isPurchase of exactly
 * true counts. Deleted items stay in the store, so their sales remain in the list.
 */
const salesOf = (artistId: string) =>
  itemOrders.where(({ itemId, isPurchase }) => isPurchase === true && items.get(itemId)?.artistId === artistId);

/** How artists manage the items that they sell. */
export const artistItemResolvers: Resolvers = {
  Query: {
    artistItems(_: unknown, { pageInput }: { pageInput?: PageInput }, context) {
      const { id } = viewerArtist(context);
      const own = items.where(({ artistId, isDeleted }) => artistId === id && !isDeleted);
      return page(own, pageInput, { by: ({ createdAt }) => createdAt });
    },
    organizationArtistItemOrders(_: unknown, { pageInput }: { pageInput?: PageInput }, context) {
      return page(salesOf(viewerArtist(context).id), pageInput, { by: ({ createdAt }) => createdAt });
    },
  },

  Item: { usedNumber: ({ id }: Item) => serials.where(({ itemId, usedAt }) => itemId === id && usedAt !== null).length },

  ItemOrder: {
    // An order for 300 in points gives 300 here and as the total; paid in yen, it gives null here
    // and still 300 as the total.
    prepaidPoint: ({ price, isPaidInYen }: ItemOrder) => (isPaidInYen ? null : price),
    totalAmount: ({ price }: ItemOrder) => price,
    user: ({ userId }: ItemOrder) => users.get(userId),
  },

  Mutation: {
    createResource(_: unknown, { filePath, name }: { filePath: string; name: string }, context) {
      const { id: ownerId } = viewerArtist(context);
      return uploadedResources.put({
        id: newId(),
        ownerId,
        uri: keepUpload(filePath, ownerId, '', 'filePath'),
        name,
        createdAt: now(),
      });
    },

    createAcceptedItem(_: unknown, { inputs }: { inputs: CreateItemInput }, context) {
      const { id: artistId } = viewerArtist(context);
      // Naming an artist is optional, but it has to be the signed-in one.
      if (inputs.artistId && inputs.artistId !== artistId) throw notAllowed();
      // The defaults come first and the checked input is spread over them, so the order matters:
      // the other way round, the empty title would replace the real one. If readNewItem throws,
      // nothing is stored.
      return items.put({
        id: newId(),
        artistId,
        type: inputs.type,
        title: '',
        description: null,
        rarityId: null,
        front: null,
        back: null,
        thumbnailType: 'rectangle',
        issuedNumber: null,
        resource: null,
        salesStatus: 'stopped',
        isPublished: false,
        createdAt: now(),
        ...readNewItem(inputs, artistId),
      });
    },

    artistUpdateItem(_: unknown, { id, inputs }: { id: string; inputs: ArtistUpdateItemInput }, context) {
      const item = requireOwnItem(id, context);
      // Copies that already exist are counted first, because readItemChange needs the number to
      // judge the change.
      const issued = serials.where(({ itemId }) => itemId === id).length;
      return items.patch(id, readItemChange(inputs, item, issued));
    },

    publishItem: change({ isPublished: true }),
    unpublishItem: change({ isPublished: false }),
    startSellingItem: change({ salesStatus: 'active' }),
    stopSellingItem: change({ salesStatus: 'stopped' }),

    artistRemoveItem(_: unknown, { id }: { id: string }, context) {
      const { id: itemId } = requireOwnItem(id, context);
      const entries = collectionItems.where((entry) => entry.itemId === itemId);
      // One NFT collection among the item's entries is enough to refuse the deletion.
      if (entries.some(({ collectionId }) => collections.get(collectionId)?.nft)) throw itemInNftCollection();
      // The record stays so that fans' copies can still show the item, while artistItems leaves it
      // out by the mark.
      return items.patch(itemId, { isDeleted: true, isPublished: false });
    },
  },
};

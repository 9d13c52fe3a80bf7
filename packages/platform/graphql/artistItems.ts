import { keepUpload } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import { collectionItems, collections } from '../world/collections.ts';
import { items, type Item } from '../world/items.ts';
import { newId, table, type Row } from '../world/store.ts';
import { viewerArtist, type Context, type Resolvers } from './context.ts';
import { page, type PageInput } from './page.ts';
import { notFound, Refusal } from './refusal.ts';

/** A file that an artist has sent for an item to come. */
export interface UploadedResource extends Row {
  ownerId: string;
  uri: string;
  name: string;
  createdAt: number;
}

export const uploadedResources = table<UploadedResource>('UploadedResource');

/** One of the signed-in artist's items. */
function ownItem(id: string, context: Context): Item {
  const item = items.get(id);
  if (item?.artistId !== viewerArtist(context).id || item.isDeleted) throw notFound();
  return item;
}

const itemInNftCollection = () =>
  new Refusal(
    { ja: 'NFTコレクションのアイテムは削除できません。', en: 'Items of an NFT collection cannot be deleted.' },
    { errorCode: 'ITEM_IN_NFT_COLLECTION' },
  );

const change =
  (changes: Partial<Item>) =>
  (_: unknown, { id }: { id: string }, context: Context) =>
    items.patch(ownItem(id, context).id, changes);

/** What artists do with the items that they sell. */
export const artistItemResolvers: Resolvers = {
  Query: {
    artistItems(_: unknown, { pageInput }: { pageInput?: PageInput }, context) {
      const { id } = viewerArtist(context);
      const own = items.where(({ artistId, isDeleted }) => artistId === id && !isDeleted);
      return page(own, pageInput, { by: ({ createdAt }) => createdAt });
    },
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

    publishItem: change({ isPublished: true }),
    unpublishItem: change({ isPublished: false }),
    startSellingItem: change({ salesStatus: 'active' }),
    stopSellingItem: change({ salesStatus: 'stopped' }),

    artistRemoveItem(_: unknown, { id }: { id: string }, context) {
      const { id: itemId } = ownItem(id, context);
      const places = collectionItems.where((place) => place.itemId === itemId);
      if (places.some(({ collectionId }) => collections.get(collectionId)?.chains)) throw itemInNftCollection();
      return items.patch(itemId, { isDeleted: true });
    },
  },
};

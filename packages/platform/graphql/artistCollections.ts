import { keepUpload, replacePicture } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import { type Collection, collectionItems, collections, itemsOfCollection, userCollections } from '../world/collections.ts';
import { items } from '../world/items.ts';
import { newId } from '../world/store.ts';
import { type Context, type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';
import { type PageInput, page } from './page.ts';
import { notFound, Refusal } from './refusal.ts';

interface CollectionInput {
  title?: string | null;
  description?: string | null;
  thumbnailPath?: string | null;
}

interface CreateCollectionInput extends CollectionInput {
  nft?: Collection['nft'] | null;
}

interface Place {
  collectionId: string;
  itemId: string;
}

/** One of the signed-in artist's collections. */
function ownCollection(id: string, context: Context): Collection {
  const collection = collections.get(id);
  if (collection?.artistId !== viewerArtist(context).id) throw notFound();
  return collection;
}

function demandTexts({ title, description, thumbnailPath }: CollectionInput) {
  assertValid([
    [
      !hasLength(title, 30),
      'title',
      localized('タイトルは1〜30文字で入力してください。', 'The title must have 1 to 30 characters.'),
    ],
    [
      !hasLength(description, 500),
      'description',
      localized('説明は1〜500文字で入力してください。', 'Please enter 1 to 500 characters.'),
    ],
    [!thumbnailPath, 'thumbnailPath', localized('サムネイルを選択してください。', 'Please choose a thumbnail.')],
  ]);
}

const royaltyRange = localized('ロイヤリティは0〜10で入力してください。', 'The royalty must be from 0 to 10.');

const inAnotherCollection = () =>
  new Refusal(
    { ja: 'このアイテムは別のコレクションに登録されています。', en: 'This item belongs to another collection.' },
    { errorCode: 'ITEM_IN_COLLECTION' },
  );

const nftCollectionStays = () =>
  new Refusal(
    { ja: 'NFTコレクションは削除できません。', en: 'NFT collections cannot be deleted.' },
    { errorCode: 'NFT_COLLECTION' },
  );

const registeredItemStays = () =>
  new Refusal(
    {
      ja: 'NFTとして登録されたアイテムは、コレクションから外せません。',
      en: 'Items registered as NFTs stay in their collection.',
    },
    { errorCode: 'ITEM_REGISTERED' },
  );

/** What artists do with the albums in which fans collect. */
export const artistCollectionResolvers: Resolvers = {
  Query: {
    artistCollections(_: unknown, { pageInput, orderBy }: { pageInput?: PageInput; orderBy?: 'asc' | 'desc' }, context) {
      const { id } = viewerArtist(context);
      const own = collections.where(({ artistId }) => artistId === id);
      return page(own, pageInput, { by: ({ createdAt }) => createdAt, ascending: orderBy === 'asc' });
    },
  },

  Mutation: {
    createCollection(_: unknown, { inputs }: { inputs: CreateCollectionInput }, context) {
      const { id: artistId } = viewerArtist(context);
      const { title, description, thumbnailPath, nft } = inputs;
      demandTexts(inputs);
      assertValid(
        (nft?.chains ?? []).map(({ royalty }, place) => [
          !(royalty >= 0 && royalty <= 10),
          `nft.chains.${place}.royalty`,
          royaltyRange,
        ]),
      );
      return collections.put({
        id: newId(),
        artistId,
        title: title ?? '',
        description: description ?? null,
        thumbnail: keepUpload(thumbnailPath ?? '', artistId, 'image/', 'thumbnailPath'),
        labels: [],
        ...(nft && { nft }),
        status: 'published',
        openedAt: now(),
        createdAt: now(),
      });
    },

    updateCollection(_: unknown, { inputs }: { inputs: CollectionInput & { id: string } }, context) {
      const { id, artistId, thumbnail } = ownCollection(inputs.id, context);
      const { title, description, thumbnailPath } = inputs;
      demandTexts(inputs);
      return collections.patch(id, {
        title: title ?? '',
        description: description ?? null,
        thumbnail: replacePicture({
          named: thumbnailPath,
          present: thumbnail,
          ownerId: artistId,
          origin: context.origin,
          field: 'thumbnailPath',
        }),
      });
    },

    removeCollection(_: unknown, { id }: { id: string }, context) {
      const collection = ownCollection(id, context);
      if (collection.nft) throw nftCollectionStays();
      for (const place of collectionItems.where(({ collectionId }) => collectionId === id)) collectionItems.delete(place.id);
      for (const begun of userCollections.where(({ collectionId }) => collectionId === id)) userCollections.delete(begun.id);
      collections.delete(id);
      return collection;
    },

    addItemToCollection(_: unknown, { collectionId, itemId }: Place, context) {
      const { labels, artistId } = ownCollection(collectionId, context);
      const item = items.get(itemId);
      if (item?.artistId !== artistId || item.isDeleted) throw notFound();
      const [place] = collectionItems.where((each) => each.itemId === itemId);
      if (place && place.collectionId !== collectionId) throw inAnotherCollection();
      const last = itemsOfCollection(collectionId).at(-1)?.order ?? 0;
      // In a collection with sections, fans wouldn't see an item that is in none.
      const labelId = labels[0]?.id ?? null;
      return place ?? collectionItems.put({ id: newId(), collectionId, itemId, labelId, order: last + 1, addedAt: now() });
    },

    removeItemFromCollection(_: unknown, { collectionId, itemId }: Place, context) {
      const { nft } = ownCollection(collectionId, context);
      const place = collectionItems.find((each) => each.collectionId === collectionId && each.itemId === itemId);
      // Taken out before: the same answer, so that the artist's screens drop the item too.
      if (!place) return { id: `${collectionId}:${itemId}`, itemId };
      if (nft && items.get(itemId)?.voucherAt) throw registeredItemStays();
      collectionItems.delete(place.id);
      return place;
    },
  },
};

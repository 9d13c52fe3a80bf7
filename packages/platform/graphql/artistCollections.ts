/*
 * Lets a signed-in artist list, create, edit and delete collections, and put items in or take them
 * out. Changes to an existing collection start with requireOwnCollection, which settles both who
 * is asking and whose collection it is. Refusals come before the first write to the collection
 * stores, so a refused call leaves them as they were. An entry in collectionItems ties an item to
 * its collection, while userCollections holds the collections that users have begun; adding an
 * item also begins them for people who own copies.
 */
import { keepUpload, replacePicture } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import {
  beginCollections,
  type Collection,
  collectionItems,
  collections,
  itemsOfCollection,
  userCollections,
} from '../world/collections.ts';
import { items, serials } from '../world/items.ts';
import { newId } from '../world/store.ts';
import { type Context, type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';
import { type PageInput, page } from './page.ts';
import { notFound, Refusal } from './refusal.ts';

/**
 * Fields may be missing or null here, but assertTexts refuses both. The fallbacks to an empty
 * title or a null description further down therefore only satisfy the types.
 */
interface CollectionInput {
  title?: string | null;
  description?: string | null;
  thumbnailPath?: string | null;
}

interface CreateCollectionInput extends CollectionInput {
  nft?: Collection['nft'] | null;
}

interface CollectionItemInput {
  collectionId: string;
  itemId: string;
}

/** One of the signed-in artist's collections. */
function requireOwnCollection(id: string, context: Context): Collection {
  const collection = collections.get(id);
  // An unknown id and another artist's collection get the same answer. For an unknown id the left
  // side is undefined, which can't equal the artist's id. viewerArtist runs within the comparison,
  // so someone who isn't an artist is refused there first.
  if (collection?.artistId !== viewerArtist(context).id) throw notFound();
  return collection;
}

function assertTexts({ title, description, thumbnailPath }: CollectionInput) {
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

const cannotDeleteNftCollection = () =>
  new Refusal(
    { ja: 'NFTコレクションは削除できません。', en: 'NFT collections cannot be deleted.' },
    { errorCode: 'NFT_COLLECTION' },
  );

const cannotRemoveRegisteredItem = () =>
  new Refusal(
    {
      ja: 'NFTとして登録されたアイテムは、コレクションから外せません。',
      en: 'Items registered as NFTs stay in their collection.',
    },
    { errorCode: 'ITEM_REGISTERED' },
  );

/** How artists manage their collections, the albums in which fans collect items. */
export const artistCollectionResolvers: Resolvers = {
  Query: {
    artistCollections(_: unknown, { pageInput, orderBy }: { pageInput?: PageInput; orderBy?: 'asc' | 'desc' }, context) {
      const { id } = viewerArtist(context);
      const own = collections.where(({ artistId }) => artistId === id);
      // Only "asc" gives ascending order; "desc" and a missing orderBy both give descending order
      // by creation time.
      return page(own, pageInput, { by: ({ createdAt }) => createdAt, ascending: orderBy === 'asc' });
    },
  },

  Mutation: {
    createCollection(_: unknown, { inputs }: { inputs: CreateCollectionInput }, context) {
      const { id: artistId } = viewerArtist(context);
      const { title, description, thumbnailPath, nft } = inputs;
      assertTexts(inputs);
      // Runs after the text checks, so royalties are reported only once the texts are right. The
      // range is written as a negation so that a value that isn't a number fails too. A royalty of
      // 11 in the second chain is reported at "nft.chains.1.royalty"; without nft there are no
      // rows.
      assertValid(
        (nft?.chains ?? []).map(({ royalty }, index) => [
          !(royalty >= 0 && royalty <= 10),
          `nft.chains.${index}.royalty`,
          royaltyRange,
        ]),
      );
      // The collection is published and opened at once, so fans can see it without a further step.
      // keepUpload runs while the record is being built, so if it throws, no collection is stored.
      // The nft key is present only when it was given, and its presence is what marks an NFT
      // collection elsewhere here.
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
      const { id, artistId, thumbnail } = requireOwnCollection(inputs.id, context);
      const { title, description, thumbnailPath } = inputs;
      assertTexts(inputs);
      // An edit replaces title and description together, so both must be sent each time.
      // replacePicture gets the present picture next to the named one, which lets the artist send
      // back the present address to keep it.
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
      const collection = requireOwnCollection(id, context);
      if (collection.nft) throw cannotDeleteNftCollection();
      // Entries and users' records go along with the collection, or they would point to an id that
      // no longer exists. The items themselves stay and, with their entries gone, can join another
      // collection.
      for (const entry of collectionItems.where(({ collectionId }) => collectionId === id)) collectionItems.delete(entry.id);
      for (const userCollection of userCollections.where(({ collectionId }) => collectionId === id))
        userCollections.delete(userCollection.id);
      collections.delete(id);
      return collection;
    },

    addItemToCollection(_: unknown, { collectionId, itemId }: CollectionItemInput, context) {
      const { labels, artistId } = requireOwnCollection(collectionId, context);
      const item = items.get(itemId);
      // A missing item, another artist's item and a deleted one all get the same answer.
      if (item?.artistId !== artistId || item.isDeleted) throw notFound();
      // Searches the entries of all collections, because an item may be in only one at a time.
      const [entry] = collectionItems.where((each) => each.itemId === itemId);
      if (entry && entry.collectionId !== collectionId) throw inAnotherCollection();
      // New items go to the end: after a last order of 4 comes 5, and an empty collection starts
      // at 1. This needs itemsOfCollection to list the highest order last.
      const last = itemsOfCollection(collectionId).at(-1)?.order ?? 0;
      // In a collection with sections, fans wouldn't see an item that is in none.
      const labelId = labels[0]?.id ?? null;
      // An item that is already here keeps its entry, with its place, label and date, so repeating
      // the call adds nothing.
      const added = entry ?? collectionItems.put({ id: newId(), collectionId, itemId, labelId, order: last + 1, addedAt: now() });
      // People may have got copies before the item joined, so the collection is begun for them
      // now. The loop goes over copies, not people: an owner of three copies is passed three
      // times, and beginCollections has to cope with that. Copies without an owner are skipped.
      for (const { ownerId } of serials.where((each) => each.itemId === itemId))
        if (ownerId) beginCollections(ownerId, itemId, now());
      return added;
    },

    removeItemFromCollection(_: unknown, { collectionId, itemId }: CollectionItemInput, context) {
      const { nft } = requireOwnCollection(collectionId, context);
      const entry = collectionItems.find((each) => each.collectionId === collectionId && each.itemId === itemId);
      // Already removed: the same answer, so that the artist's screens remove the item too.
      if (!entry) return { id: `${collectionId}:${itemId}`, itemId };
      // Both conditions are needed: an item with a voucher can still leave a collection that has
      // no nft, and an item without one can leave an NFT collection.
      if (nft && items.get(itemId)?.voucherAt) throw cannotRemoveRegisteredItem();
      collectionItems.delete(entry.id);
      return entry;
    },
  },
};

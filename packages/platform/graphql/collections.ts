/*
 * Serves collections of items and each fan's progress in them to the GraphQL API. Two rules on
 * visibility are shared by the resolvers: a collection that isn't open is kept from accounts other
 * than its artist's, and the progress of fans who hide what they own comes out empty for others.
 * Looking up a collection, directly or through an item, applies the first rule; the counts and
 * lists of owned items apply the second. Lists end in `page`, which gets the value to sort by from
 * its caller.
 */
import { picture } from '../storage/service.ts';
import {
  type Collection,
  type CollectionItem,
  collectionItems,
  collections,
  isOpen,
  itemsOfCollection,
  ownedInCollection,
  type UserCollection,
  userCollectionId,
  userCollections,
} from '../world/collections.ts';
import { type Item, items, showsItems } from '../world/items.ts';
import { artists } from '../world/people.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';

/**
 * For a guest `account?.id` is undefined and matches no artist, so only `isOpen` can let them in.
 */
const isOpenFor = (collection: Collection, { account }: Context) => account?.id === collection.artistId || isOpen(collection);

/** Others see nothing in the collections of a fan who hides what they own. */
const progress = ({ userId, collectionId }: UserCollection, { account }: Context) =>
  account?.id === userId || showsItems(userId) ? ownedInCollection(userId, collectionId) : [];

export const collectionResolvers: Resolvers = {
  Query: {
    // A collection that is not open for the viewer gives the same null as an unknown id.
    collection(_: unknown, { id }: { id: string }, context) {
      const collection = collections.get(id);
      return collection && isOpenFor(collection, context) ? collection : null;
    },
    userCollections: (_: unknown, { artistId, pageInput }: { artistId?: string | null; pageInput?: PageInput }, context) =>
      page(
        collections.where((each) => (!artistId || each.artistId === artistId) && isOpenFor(each, context)),
        pageInput,
        { by: ({ createdAt }) => createdAt },
      ),
    // Without a `userId` the list is the viewer's own, and `viewerId` refuses a guest. With one,
    // guests may ask too.
    ownedUserCollections(_: unknown, { userId, pageInput }: { userId?: string | null; pageInput?: PageInput }, context) {
      const owner = userId ?? viewerId(context);
      const begun = userCollections.where((each) => {
        const collection = collections.get(each.collectionId);
        return each.userId === owner && collection !== undefined && isOpenFor(collection, context);
      });
      return page(begun, pageInput, { by: ({ createdAt }) => createdAt });
    },
  },

  Item: {
    /** An item may be in several collections; the first one counts. */
    collection({ id }: Item, _: unknown, context) {
      const collection = collections.get(collectionItems.find(({ itemId }) => itemId === id)?.collectionId);
      return collection && isOpenFor(collection, context) ? collection : null;
    },
  },

  Collection: {
    startedAt: ({ openedAt }: Collection) => openedAt,
    artist: ({ artistId }: Collection) => artists.get(artistId),
    itemCount: ({ id }: Collection) => itemsOfCollection(id).length,
    thumbnail: ({ thumbnail }: Collection) => picture(thumbnail),
    // Unlike `ownedUserCollections`, this gives a guest who names no user null instead of an
    // error.
    userCollection: ({ id }: Collection, { userId }: { userId?: string | null }, { account }) => {
      const owner = userId ?? account?.id;
      return owner ? (userCollections.get(userCollectionId(owner, id)) ?? null) : null;
    },
    collectionItems(
      { id, labels }: Collection,
      { label, firstLabel, pageInput }: { label?: string | null; firstLabel?: boolean | null; pageInput?: PageInput },
    ) {
      // `firstLabel` wins over `label`, and asking for neither shows everything, as does a
      // collection without labels. With labels A and B, the label "B" keeps just the items that
      // carry B's id.
      const showsAll = !labels.length || (!firstLabel && !label);
      const selected = firstLabel ? labels[0] : labels.find(({ name }) => name === label);
      const shown = itemsOfCollection(id).filter(({ labelId }) => showsAll || labelId === selected?.id);
      return page(shown, pageInput, { by: ({ order }) => order, ascending: true });
    },
  },

  CollectionItem: { item: ({ itemId }: CollectionItem) => items.get(itemId) },

  UserCollection: {
    collection: ({ collectionId }: UserCollection) => collections.get(collectionId),
    // Counts different items, while `totalOwnedCount` adds up their copies: owned counts of 2, 0
    // and 1 give 2 here and 3 there.
    itemOwnedCount: (record: UserCollection, _: unknown, context) =>
      progress(record, context).filter(({ ownedCount }) => ownedCount > 0).length,
    ogp: ({ collectionId }: UserCollection) => picture(collections.get(collectionId)?.thumbnail),
    ownedItems: (record: UserCollection, _: unknown, context) =>
      progress(record, context).filter(({ ownedCount }) => ownedCount > 0),
    totalOwnedCount: (record: UserCollection, _: unknown, context) =>
      progress(record, context).reduce((sum, { ownedCount }) => sum + ownedCount, 0),
  },
};

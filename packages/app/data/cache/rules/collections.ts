/*
 * Keeps collections, their rows of items and their item counts consistent after mutations, and
 * derives the publish state and the owned count. A row in `collectionItems` is a record of its own
 * that points to an item, so membership is stored twice: in the row and in the item's
 * `collection`. Adding or removing an item changes both, and the item's side decides whether the
 * count moves.
 */
import type { Reference } from '@apollo/client';
import { type CollectionPublishState, CollectionStatus } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import { type Change, isNewestFirst, root } from '../Change';
import { isSameNode } from '../cursorPagination';
import { type CacheRecord, date, dateAndTime } from '../localFields';

interface CollectionItemArguments {
  collectionId?: string;
  itemId?: string;
}

/** Takes an item's row out of its collection. */
export function removeFromCollection(change: Change, collection: Reference | undefined, item: Reference | undefined) {
  // Matches on the item inside the row, as the row has an id of its own.
  const isItem = (node: CacheRecord) => isSameNode(change.read<Reference>('item', node), item);
  change.removeRow(collection, 'collectionItems', { isSame: isItem });
  // Counts down only while the item still names this collection, so callers must clear
  // `collection` afterwards, not before.
  if (isSameNode(change.read<Reference>('collection', item), collection)) change.count(collection, 'itemCount', -1);
}

export const collections: CacheRules = {
  fields: {
    Collection: {
      formattedCreatedAt: date('createdAt'),
      formattedStartedAt: dateAndTime('startedAt'),
      formattedEndedAt: dateAndTime('endedAt'),
      publishState: ({ get, hasPassed }): CollectionPublishState => {
        const [start, end] = [get<number>('startedAt'), get<number>('endedAt')];
        // The status and a passed end win over the start; a missing end means no end.
        if (get('status') !== CollectionStatus.Published || (end && hasPassed(end))) return 'hidden';
        // Without a start the collection stays scheduled.
        return start && hasPassed(start) ? 'published' : 'scheduled';
      },
    },
    UserCollection: {
      // Counts entries, not copies: owned counts of 2 and 0 give 1. An entry without a count is
      // included.
      totalOwnedItemCount: ({ get }) =>
        (get<CacheRecord[]>('ownedItems') ?? []).filter((item) => get('ownedCount', item) !== 0).length,
    },
  },
  policies: {
    Item: {
      fields: {
        // A deleted collection is read as null. Otherwise the item would be incomplete, and so would every list with it.
        collection: { read: (stored: Reference | null | undefined, { canRead }) => (stored && !canRead(stored) ? null : stored) },
      },
    },
  },
  merges: {
    createCollection: (change: Change) => change.prepend(root, 'artistCollections', change.result, { where: isNewestFirst }),
    addItemToCollection: (change: Change<CollectionItemArguments>) => {
      const collection = change.record('Collection', change.args.collectionId);
      const item = change.record('Item', change.args.itemId);
      change.append(collection, 'collectionItems', change.result, { where: ({ label }) => label === undefined });
      // Must come before the update below: once the item names the collection, it would look
      // already counted.
      if (!isSameNode(change.read<Reference>('collection', item), collection)) change.count(collection, 'itemCount', 1);
      change.update(item, 'collection', () => collection);
    },
    removeItemFromCollection: (change: Change<CollectionItemArguments>) => {
      const collection = change.record('Collection', change.args.collectionId);
      const item = change.record('Item', change.args.itemId);
      removeFromCollection(change, collection, item);
      change.update(item, 'collection', () => null);
    },
    removeCollection: (change: Change<{ id?: string }>) => {
      const collection = change.record('Collection', change.args.id);
      // Its row is taken out first: an item that names the collection may bring the record back, and the row with it.
      change.removeRow(root, 'artistCollections', { isSame: (node) => isSameNode(node, collection) });
      change.remove(collection);
    },
  },
};

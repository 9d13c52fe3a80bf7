/*
 * Formats the dates of collections, counts owned items, and updates cached lists when a collection
 * is created, filled or removed.
 */
import { type Change, removeRecord, root } from '../Change';
import { date, dateAndTime, type Target } from '../localFields';
import type { Subject } from '../Subject';

export const collections: Subject = {
  fields: {
    Collection: {
      formattedCreatedAt: date('createdAt'),
      formattedStartedAt: dateAndTime('startedAt'),
      formattedEndedAt: dateAndTime('endedAt'),
    },
    UserCollection: {
      // Counts different items, not copies. Only an `ownedCount` of exactly 0 is left out; a
      // missing list gives 0.
      totalOwnedItemCount: ({ get }) =>
        (get<Target[]>('ownedItems') ?? []).filter((item) => get('ownedCount', item) !== 0).length,
    },
  },
  merges: {
    createCollection: (change: Change) => change.putFirst(root, 'artistCollections'),
    addItemToCollection: (change: Change<{ collectionId?: string }>) =>
      change.putLast(change.record('Collection', change.args.collectionId), 'collectionItems'),
    removeCollection: removeRecord('Collection'),
  },
};

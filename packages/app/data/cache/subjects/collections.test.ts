/*
 * Checks that an item owned zero times isn't counted.
 */
import { testFields } from './testing';

testFields([['UserCollection', 'totalOwnedItemCount', { ownedItems: [{ ownedCount: 2 }, { ownedCount: 0 }] }, 1]]);

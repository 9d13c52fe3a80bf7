/*
 * Checks `chooseItemPage` for owned and lacking items, each with and without a `userId`; for
 * lacking items, the `userId` must make no difference.
 */
import { expect, test } from 'vitest';
import { chooseItemPage } from './chooseItemPage';

test.each([
  ['what the viewer lacks', false, '', 'CollectionItemDetail'],
  ['what the other fan lacks', false, 'u1', 'CollectionItemDetail'],
  ["the other fan's item", true, 'u1', 'UserItemDetail'],
  ["the viewer's own item", true, '', 'OwnedItemDetail'],
] as const)('%s', (_, isOwned, userId, page) => {
  expect(chooseItemPage(isOwned, userId)).toBe(page);
});

/*
 * Checks `findUnread` on a list of three comments, for different times of the last visit.
 */
import { expect, test } from 'vitest';
import { findUnread } from './unreadComments';

// The columns are the case, `readUntil`, `hasNextPage` and the expected `oldest`. With 15, the
// comments from 30 and 20 are new, so `oldest` is index 1.
test.each([
  ['the fan was here before any of them', 5, false, 2],
  ['some are new', 15, false, 1],
  ['one came in the very moment of the visit', 30, false, 0],
  ['all are read', 31, false, undefined],
  ['the fan was never here', null, false, undefined],
  ['the server hasn’t answered yet', undefined, false, undefined],
  ['an older one may be new, too', 5, true, undefined],
  ['the oldest one here is read, whatever comes', 15, true, 1],
])('the line "NEW" when %s', (_, readUntil, hasNextPage, oldest) => {
  const comments = { edges: [30, 20, 10].map((createdAt) => ({ node: { createdAt } })) };
  const found = findUnread({ comments, readUntil, hasNextPage });
  // The newest comment is from 30, so a visit at 30 or before leaves something unread. A missing
  // time counts as 99 here, which expects nothing unread.
  expect(found).toEqual({ hasUnread: (readUntil ?? 99) <= 30, oldest });
});

/*
 * Runs isGone on small hand-made lists, comparing one fixed earlier list with what a later fetch
 * might hold. Each case gives the id looked for, the later list and the verdict: a missing row
 * counts as deleted only where that list is whole or reaches back to its age.
 */
import { expect, test } from 'vitest';
import { isGone } from './isGone';

/** Comments by their age, with the newest first; `hasNextPage` unless the list is whole. */
const page = (createdAt: number[], isWhole = false, replies: Record<number, object> = {}) => ({
  edges: createdAt.map((time) => ({ node: { id: `c${time}`, createdAt: time, commenter: null, replies: replies[time] } })),
  pageInfo: { hasNextPage: !isWhole },
});
/**
 * Comment c7 has the replies c8 and c6, and both levels have further pages.
 */
const before = page([9, 7, 5], false, { 7: page([8, 6]) });

// For reply c6 in [9, 5], the age of its vanished comment c7 decides: 5 <= 7, so the gap is proof.
test.each([
  ['stands there', 'c5', page([9, 7, 5]), false],
  ['is missing between its neighbours', 'c7', page([9, 5]), true],
  ['was the last on display, and older ones follow', 'c5', page([9, 7, 4]), true],
  ['is older than the page reaches', 'c5', page([12, 11, 10]), false],
  ['is missing in the whole list', 'c5', page([9, 7], true), true],
  ['can’t be looked for', 'c5', undefined, false],
  ['is a reply, missing below its comment', 'c6', page([9, 7], false, { 7: page([8], true) }), true],
  ['is a reply, older than the first replies', 'c6', page([9, 7], false, { 7: page([11, 10]) }), false],
  ['is a reply whose comment has gone', 'c6', page([9, 5]), true],
  ['is a reply whose comment is older than the page', 'c6', page([12, 11]), false],
])('a deleted comment that %s', (_, id, now, gone) => {
  expect(isGone(id, before, now)).toBe(gone);
});

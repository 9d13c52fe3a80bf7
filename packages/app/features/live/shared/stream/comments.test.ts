/*
 * Checks how pushed and fetched comments are joined into one list, oldest first, and which of them
 * count as gifts. Comments are written as short texts, and results are compared as strings of ids.
 */
import { expect, test } from 'vitest';
import { filterGifts, type LiveComment, mergeComments } from './comments';

/** "b3" is comment b of the third second; "b3+500" gives points. */
const comment = (text: string) => {
  const [name = '', points] = text.split('+');
  return {
    id: name[0],
    createdAt: Number(name.slice(1)),
    tip: points === undefined ? null : { points: Number(points) },
  } as LiveComment;
};
/**
 * An empty text splits into one empty string, which the filter drops, so '' means no comments.
 */
const comments = (text: string) => text.split(' ').filter(Boolean).map(comment);
const ids = (list: readonly LiveComment[]) => list.map(({ id }) => id).join('');

test.each([
  ['pages come newest first', 'c3 b2 a1', '', 'abc'],
  ['a pushed comment is placed by its time', 'c3 a1', 'b2', 'abc'],
  ['a comment that was pushed and fetched is shown once, where the page has it', 'c3 b2', 'b2 d4', 'bcd'],
  ['a comment that is pushed late is placed among the other pushed ones', '', 'c3 a1 b2', 'abc'],
  ['a comment that is pushed twice is shown once', '', 'a1 a1', 'a'],
])('%s', (_, paged, pushed, shown) => {
  const received = comments(pushed).reduce<readonly LiveComment[]>((before, added) => mergeComments(before, [added]), []);
  expect(ids(mergeComments(comments(paged), received))).toBe(shown);
});

test('a gift is a comment with points', () => {
  // c3+0 has a tip of zero points and a1 has no tip: both count as 0.
  expect(ids(filterGifts(comments('a1 b2+500 c3+0 d4+100')))).toBe('bd');
});

import { expect, test } from 'vitest';
import { giftsAmong, type LiveComment, mergeComments } from './comments';

/** "b3" is comment b of the third second; "b3+500" gives points. */
const comment = (text: string) => {
  const [said = '', points] = text.split('+');
  return {
    id: said[0],
    createdAt: Number(said.slice(1)),
    tip: points === undefined ? null : { points: Number(points) },
  } as LiveComment;
};
const comments = (text: string) => text.split(' ').filter(Boolean).map(comment);
const ids = (list: readonly LiveComment[]) => list.map(({ id }) => id).join('');

test.each([
  ['pages come newest first', 'c3 b2 a1', '', 'abc'],
  ['what was pushed stands at its time', 'c3 a1', 'b2', 'abc'],
  ['what was pushed and read is shown once, where the page has it', 'c3 b2', 'b2 d4', 'bcd'],
  ['what is pushed late finds its place among the pushed ones', '', 'c3 a1 b2', 'abc'],
  ['what is pushed twice is shown once', '', 'a1 a1', 'a'],
])('%s', (_, paged, pushed, shown) => {
  const received = comments(pushed).reduce<readonly LiveComment[]>((before, said) => mergeComments(before, [said]), []);
  expect(ids(mergeComments(comments(paged), received))).toBe(shown);
});

test('a gift is a comment with points', () => {
  expect(ids(giftsAmong(comments('a1 b2+500 c3+0 d4+100')))).toBe('bd');
});

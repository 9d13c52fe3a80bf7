import { expect, test } from 'vitest';
import { hasNewDivider, hasPlainDivider } from './dividers';

test.each([
  ['nothing is unread', undefined, '', '01234'],
  ['nothing is known of it', null, '', '01234'],
  // Row 0 is the newest and stands last, so row 2 is right below row 3.
  ['two unread rows follow', 2, '2', '0124'],
  ['the last row is the first unread one', 4, '4', '01234'],
  // Row 0 has none below it, and goes without a line like row 1.
  ['all are unread', 0, '0', '234'],
])('%s', (_, unreadIndex, marked, divided) => {
  const rows = [0, 1, 2, 3, 4].map((index) => ({ index, unreadIndex }));
  const indexes = (test: typeof hasNewDivider) =>
    rows
      .filter(test)
      .map(({ index }) => index)
      .join('');
  expect([indexes(hasNewDivider), indexes(hasPlainDivider)]).toEqual([marked, divided]);
});

test('a row without a place in a list is always divided', () => {
  expect(hasPlainDivider({ unreadIndex: 3 })).toBe(true);
  expect(hasNewDivider({ unreadIndex: undefined })).toBe(false);
});

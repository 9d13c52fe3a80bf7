import { expect, test } from 'vitest';
import { DateUtil, parseJapaneseDateTime } from './DateUtil';

test.each([
  ['2024/05/01 06:30 午後', '2024/05/01 18:30'],
  ['2024/05/01 12:30 午後', '2024/05/01 12:30'],
  ['2024/05/01 12:30 午前', '2024/05/01 00:30'],
  ['2024/05/01 11:59 PM', '2024/05/01 23:59'],
  ['2024/05/01 06:30', '2024/05/01 06:30'],
])('%s is read as %s', (text, time) => {
  expect(DateUtil.format(parseJapaneseDateTime(text))).toBe(time);
});

test('a missing date stays missing', () => {
  expect([DateUtil.format(null), DateUtil.formatDate(''), DateUtil.diff(undefined, 'day'), parseJapaneseDateTime('')]).toEqual([
    null,
    '',
    undefined,
    null,
  ]);
});

/*
 * Checks reading and formatting dates as local time, including the way back from a picker's text
 * to the same moment.
 */
import { expect, test, vi } from 'vitest';
import { DateUtil, parseJapaneseDateTime } from './DateUtil';

// Hour 12 counts as 0 before the afternoon adds 12: 12:30 午後 gives 0 + 12 = 12, and 12:30 午前 gives
// 0. Without a marker the hour stays.
test.each([
  ['2024/05/01 06:30 午後', '2024/05/01 18:30'],
  ['2024/05/01 12:30 午後', '2024/05/01 12:30'],
  ['2024/05/01 12:30 午前', '2024/05/01 00:30'],
  ['2024/05/01 11:59 PM', '2024/05/01 23:59'],
  ['2024/05/01 06:30', '2024/05/01 06:30'],
])('%s is read as %s', (text, time) => {
  expect(DateUtil.format(parseJapaneseDateTime(text))).toBe(time);
});

// New York skips an hour that night, so 01:30 plus twelve elapsed hours would read 14:30.
test('an afternoon time is right on a day on which clocks change', () => {
  vi.stubEnv('TZ', 'America/New_York');
  expect(DateUtil.format(parseJapaneseDateTime('2024/03/10 01:30 pm'))).toBe('2024/03/10 13:30');
  vi.unstubAllEnvs();
});

test('a missing date stays missing', () => {
  expect([DateUtil.format(null), DateUtil.formatMoment(null), DateUtil.formatDate('')]).toEqual([null, null, '']);
  expect([DateUtil.diff(undefined, 'day'), parseJapaneseDateTime('')]).toEqual([undefined, null]);
});

// In the last row, the month and day 12 must survive: only a 12 before a colon becomes 00.
test.each([
  ['2024-01-05T12:30', '2024/01/05 00:30 pm', 'January 5, 2024PM00:30'],
  ['2024-01-05T00:30', '2024/01/05 00:30 am', 'January 5, 2024AM00:30'],
  ['2024-12-12T13:00', '2024/12/12 01:00 pm', 'December 12, 2024PM01:00'],
])('%s is picked as %s, and shown as %s', (time, picked, shown) => {
  expect(DateUtil.formatPicked(time)).toBe(picked);
  expect(DateUtil.formatMoment(time)).toBe(shown);
  expect(parseJapaneseDateTime(picked)).toEqual(new Date(time));
});

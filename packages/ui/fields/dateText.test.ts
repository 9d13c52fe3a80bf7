/*
 * Checks that `readDate` restores what Day.js writes, rejects incomplete or impossible dates, and
 * that `parseDateMask` yields slots that `maskText` can fill.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/ja';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { parseDateMask, readDate } from './dateText';
import { maskText } from './mask';

const moment = 'YYYY/MM/DD hh:mm a';

// The locale and the time zone are global, so a test that changes them would otherwise affect
// those that follow.
afterEach(() => {
  vi.unstubAllEnvs();
  dayjs.locale('en');
});

describe.each(['ja', 'en'])('in %s', (locale) => {
  // At 0:30 the text says 12:30 with the morning marker, read as 12 % 12 + 0 = 0; 15:05 is written
  // as 03:05 and read as 3 + 12.
  test.each([
    [0, 30],
    [3, 5],
    [12, 0],
    [15, 5],
    [23, 59],
  ])('%i:%i comes back as it was written', (hour, minute) => {
    dayjs.locale(locale);
    const date = dayjs(new Date(2023, 3, 1, hour, minute));
    expect(readDate(date.format(moment), moment)?.toDate()).toEqual(date.toDate());
  });
});

// Undefined stands for a rejected text. February 29th, 2023 rolls over to March 1st, so its month
// no longer matches.
test.each([
  ['noon written as zero', '2023/04/01 00:30 午後', moment, '2023-04-01 12:30'],
  ['capital letters', '2023/04/01 01:00 PM', moment, '2023-04-01 13:00'],
  ['a day alone', '2023/04/01', 'YYYY/MM/DD', '2023-04-01 00:00'],
  ['a leap day', '2024/02/29', 'YYYY/MM/DD', '2024-02-29 00:00'],
  ['no leap year', '2023/02/29', 'YYYY/MM/DD', undefined],
  ['a month too many', '2023/13/01', 'YYYY/MM/DD', undefined],
  ['no half of the day', '2023/04/01 01:00 xx', moment, undefined],
  ['an hour too many', '2023/04/01 13:00 pm', moment, undefined],
  ['an hour that ends the day', '2023/04/01 24:00', 'YYYY/MM/DD HH:mm', undefined],
  ['a day half typed', '2023/04/1\u2000', 'YYYY/MM/DD', undefined],
  ['half typed', '2023/04/\u2000\u2000', 'YYYY/MM/DD', undefined],
  ['nothing', '', 'YYYY/MM/DD', undefined],
])('%s', (_, text, format, expected) => {
  expect(readDate(text, format)?.format('YYYY-MM-DD HH:mm')).toBe(expected);
});

test('a day that begins at one, since clocks go forward at midnight, can be typed', () => {
  vi.stubEnv('TZ', 'America/Santiago');
  expect(readDate('2023/09/03', 'YYYY/MM/DD')?.format('YYYY/MM/DD')).toBe('2023/09/03');
});

test('the mask takes the marker of either language', () => {
  // The sixth group of blanks pairs with the token "a" and so takes letters.
  const slots = parseDateMask('____/__/__ __:__ __', moment);
  expect(maskText('2023/4/1 3:05 午後', slots)).toBe('2023/04/01 03:05 午後');
  expect(maskText('202304010305pm', slots)).toBe('2023/04/01 03:05 pm');
});

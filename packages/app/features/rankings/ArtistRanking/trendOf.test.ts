/*
 * Checks trendOf with missing, equal, better and worse ranks; the lower number is the better one,
 * so 90 to 120 is a fall.
 */
import { expect, test } from 'vitest';
import { trendOf } from './trendOf';

test.each([
  ['not ranked', 0, 3, undefined],
  ['unknown', undefined, undefined, undefined],
  ['where they were', 7, 7, 'same'],
  ['new', 7, null, 'up'],
  ['not ranked before', 7, 0, 'up'],
  ['risen', 2, 5, 'up'],
  ['fallen', 120, 90, 'down'],
] as const)('%s', (_, rank, previousRank, trend) => {
  expect(trendOf(rank, previousRank)).toBe(trend);
});

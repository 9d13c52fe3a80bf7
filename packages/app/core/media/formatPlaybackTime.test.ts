/*
 * Checks that times are cut to whole seconds, not rounded, and that minutes run on past an hour.
 */
import { expect, test } from 'vitest';
import { formatPlaybackTime, formatRemainingTime } from './formatPlaybackTime';

test.each([
  [0, '00:00'],
  [59.99, '00:59'],
  [65.4, '01:05'],
  [3600, '60:00'],
  [6000, '100:00'],
])('%s s reads %s', (seconds, text) => {
  expect(formatPlaybackTime(seconds)).toBe(text);
});

// 12.9 and 3.95 are floored separately: 12 - 3 = 9. Flooring their difference, 8.95, would give 8.
test.each([
  ['adds up with the elapsed time', 12.9, 3.95, '00:09'],
  ['ends at nothing', 12.2, 12.2, '00:00'],
  ['never falls below nothing', 12, 13.1, '00:00'],
  ['is unknown for a live stream', Number.POSITIVE_INFINITY, 3, null],
  ['is unknown before the metadata has loaded', Number.NaN, 0, null],
] as const)('the remaining time %s', (_, duration, elapsed, text) => {
  expect(formatRemainingTime(duration, elapsed)).toBe(text);
});

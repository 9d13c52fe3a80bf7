/*
 * Pins the iOS version limit from both sides, and checks that an empty or absent version still
 * allows opening, as Android does.
 */
import { expect, test } from 'vitest';
import { canOpenTwitter } from './canOpenTwitter';

test.each([
  ['ios', '16.0', true],
  ['ios', '16.1', false],
  ['ios', '16.4.1', false],
  ['ios', '17.0', false],
  ['ios', '15.7', true],
  ['ios', '', true],
  ['ios', undefined, true],
  ['android', '120.0.1', true],
] as const)('%s %s', (operatingSystem, webViewVersion, expected) => {
  expect(canOpenTwitter({ operatingSystem, webViewVersion })).toBe(expected);
});

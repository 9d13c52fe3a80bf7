// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { isNewerVersion } from './isNewerVersion';

// Parts count as numbers, since as text "1.10.0" would sort before "1.9.9". "1.4" lacks a third
// part, and undefined is neither greater than 4 nor equal to it: false.
test.each([
  ['1.4.5', '1.4.4', true],
  ['1.5.0', '1.4.4', true],
  ['2.0.0', '1.4.4', true],
  ['1.10.0', '1.9.9', true],
  ['1.4.4', '1.4.4', false],
  ['1.3.9', '1.4.4', false],
  ['0.9.9', '1.4.4', false],
  ['1.4', '1.4.4', false],
  ['next', '1.4.4', false],
  ['', '1.4.4', false],
  ['1.4.5', '', false],
])('%s after %s: %s', (remote, release, expected) => {
  expect(isNewerVersion(remote, release)).toBe(expected);
});

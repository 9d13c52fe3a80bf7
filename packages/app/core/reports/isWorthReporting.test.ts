/*
 * Runs the crash-report filter over one error at a time and checks which reports are let through.
 * The table covers both halves of its rules: some errors are dropped by text or type alone, a
 * Firebase one needs its type and its exact text together.
 */
import { expect, test } from 'vitest';
import { isWorthReporting } from './isWorthReporting';

test.each([
  ['a page in place of a script', 'SyntaxError', "Unexpected token '<'", false],
  ['the same under another name', 'Error', "Unexpected token '<'", false],
  ['a missing bundle', 'ChunkLoadError', 'whatever', false],
  ['a blocked pop-up', 'FirebaseError', 'Firebase: Error (auth/popup-blocked).', false],
  ['no network', 'FirebaseError', 'Firebase: Error (auth/network-request-failed).', false],
  ['another failure of the service', 'FirebaseError', 'Firebase: Error (auth/internal-error).', true],
  ['the words of a blocked pop-up elsewhere', 'Error', 'Firebase: Error (auth/popup-blocked).', true],
])('%s', (_, type, value, reported) => {
  // The row's error stands second, behind one that would be sent, so a filter that looked at the
  // first value alone would fail the rows that expect false.
  expect(
    isWorthReporting({
      exception: {
        values: [
          { type: 'Error', value: 'first' },
          { type, value },
        ],
      },
    }),
  ).toBe(reported);
});

test('a report without an exception is sent', () => {
  expect(isWorthReporting({})).toBe(true);
});

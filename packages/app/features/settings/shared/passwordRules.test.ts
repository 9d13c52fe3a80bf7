/*
 * Checks the length limits of the first-password and password-change rules, and which fields the
 * errors land on.
 */
import { expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { initI18n } from '~/locales/i18n';
import { firstPasswordRules, passwordChangeRules } from './passwordRules';

void initI18n();
const letters = (count: number) => 'a'.repeat(count);

// The numbers are the lengths of the current, new and repeated passwords. With 5, 7, 7 the
// repetition isn't reported, because it matches the new password even though that one is too
// short.
test.each([
  ['the shortest', 6, 8, 8, []],
  ['a current password from before the limit', 64, 30, 30, []],
  ['too short', 5, 7, 7, ['password', 'newPassword']],
  ['one that the login would refuse', 6, 31, 31, ['newPassword']],
  ['a typo in the repetition', 6, 9, 8, ['confirmNewPassword']],
])('%s', (_, current, next, repeated, wrong) => {
  const values = { password: letters(current), newPassword: letters(next), confirmNewPassword: letters(repeated) };
  expect(Object.keys(validate(passwordChangeRules, values, 'ja').errors)).toEqual(wrong);
});

// Both limits are tried from either side: 6 and 30 pass, 5 and 31 give one error.
test.each([
  [5, 1],
  [6, 0],
  [30, 0],
  [31, 1],
])('a first password of %i characters', (length, errorCount) => {
  expect(Object.keys(validate(firstPasswordRules, { password: letters(length) }, 'ja').errors)).toHaveLength(errorCount);
});

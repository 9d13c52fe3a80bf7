/*
 * Checks that an invitation code comes out as its eight plain characters however it was entered,
 * and that it may be left out.
 */
import { expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { artistRules } from './artistRules';

test.each([
  ['typed', 'AB12CD34', 'AB12CD34'],
  ['from an input method', 'ＡＢ１２ＣＤ３４', 'AB12CD34'],
  ['pasted with blanks', ' AB12 CD34\u3000', 'AB12CD34'],
  ['left out', '', ''],
  ['too short', 'AB12CD3 ', undefined],
])('an invitation code: %s', (_, invitationCode, sent) => {
  const schema = (joi: Parameters<typeof artistRules>[0]) => ({ invitationCode: artistRules(joi).invitationCode });
  // `AB12CD3 ` has eight characters as typed, but seven without its blank: it is refused, and the
  // values stay empty.
  expect(validate(schema, { invitationCode }, 'ja').values).toEqual(sent === undefined ? {} : { invitationCode: sent });
});

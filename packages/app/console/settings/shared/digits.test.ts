/*
 * Runs the digits validator through validate, as part of a schema. Each row gives the typed text,
 * the allowed numbers of digits and the expected code, where undefined stands for a rejected
 * value.
 */
import { expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { emptySlot } from '../../../../ui/fields/mask';
import { digits } from './digits';

const open = (count: number) => emptySlot.repeat(count);

test.each([
  ['a whole code', '0001', [4], '0001'],
  ['a code that lacks its last digit', `000${open(1)}`, [4], undefined],
  ['a code with a gap', `00${open(1)}1`, [4], undefined],
  ['a landline number in a field for eleven digits', `0312345678${open(1)}`, [10, 11], '0312345678'],
  ['a mobile number', '09012345678', [10, 11], '09012345678'],
  ['a mobile number with a gap', `090${open(1)}2345678`, [10, 11], undefined],
  ['nine digits', `031234567${open(2)}`, [10, 11], undefined],
] as const)('%s', (_, typed, [min, max], sent) => {
  // A row with [4] leaves max undefined, so it defaults to min and exactly four digits are wanted.
  const { values } = validate((joi) => ({ code: joi.string().custom(digits(min, max)) }), { code: typed }, 'en');
  expect(values).toEqual(sent === undefined ? {} : { code: sent });
});

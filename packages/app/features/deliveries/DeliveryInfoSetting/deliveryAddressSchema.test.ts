/*
 * Checks the address schema by changing one field of a valid address per row and comparing the
 * Japanese messages.
 */
import { beforeEach, expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { initI18n } from '~/locales/i18n';
import { deliveryAddressSchema } from './deliveryAddressSchema';

beforeEach(() => initI18n());

/**
 * The phone number has exactly 15 characters, the most allowed; the row below adds a sixteenth.
 */
const address = {
  phoneNumber: '090123456789012',
  fullName: '風間はると',
  postalCode: '123-4567',
  prefecture: '東京都',
  city: '星見市',
  line1: '1-2',
  line2: '',
};

test.each([
  ['all but the building', {}, {}],
  ['a phone number one digit too long', { phoneNumber: '0901234567890123' }, { phoneNumber: '電話番号は 15 文字以下です。' }],
  ['no house number', { line1: '' }, { line1: '番地は空白にできません' }],
  ['a name of blanks', { fullName: '　' }, { fullName: '氏名は空白にできません' }],
])('%s', (_, typed, messages) => {
  const { errors } = validate(deliveryAddressSchema, { ...address, ...typed }, 'ja');
  // Compares the whole set, so an unexpected error in another field fails too.
  expect(Object.fromEntries(Object.entries(errors).map(([field, error]) => [field, error?.message]))).toEqual(messages);
});

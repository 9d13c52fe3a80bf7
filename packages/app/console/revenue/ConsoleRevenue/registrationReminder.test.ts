/*
 * Checks which reminder follows from the status and from what is registered.
 */
import { expect, test } from 'vitest';
import { registrationReminder } from './registrationReminder';

/**
 * Only the presence of the two objects matters to the function, not their fields.
 */
const bank = { __typename: 'BankAccount', id: 'bank' } as const;
const business = { __typename: 'Business', firstNameKana: 'リラ', firstNameKanji: 'りら' } as const;

// The last column holds the texts, then whether the bank and the business are asked for; undefined
// means no reminder.
test.each([
  ['active', bank, business, undefined],
  ['active', null, null, ['businessAndBank', true, true]],
  ['active', bank, null, ['business', false, true]],
  ['active', null, business, ['bank', true, false]],
  // Under review, the reminder speaks of the business, though nothing is left to register.
  ['reviewing', bank, business, ['business', false, false]],
] as const)('%s with %o and %o', (status, ownBank, ownBusiness, expected) => {
  const reminder = registrationReminder({ status, bank: ownBank, business: ownBusiness });
  // `&&` passes undefined through, which the first case expects.
  expect(reminder && [reminder.texts, reminder.asksForBank, reminder.asksForBusiness]).toEqual(expected);
});

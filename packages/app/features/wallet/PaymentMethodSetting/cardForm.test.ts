/*
 * Checks how the form's text becomes the card service's input, and which expiry dates the form
 * accepts. The samples contain the blanks that masked fields leave for missing characters.
 */
import { expect, test } from 'vitest';
import { expiryPattern, toCardTokenInput } from './cardForm';

/** What a masked field holds where nothing was typed. */
const _ = '\u2000';

test.each([
  ['sixteen digits', '4242 4242 4242 4242', `123${_}`, '12/30', ['4242424242424242', '123', '12', '30']],
  ['fifteen digits and a code of four', `3782 8224 6310 005${_}`, '1234', '04/27', ['378282246310005', '1234', '04', '27']],
  ['an expiry without its slash', '4242 4242 4242 4242', `123${_}`, '0427', ['4242424242424242', '123', '04', '27']],
])('%s arrive as typed', (_name, cardNumber, securityCode, expirationDate, [number, cvc, expMonth, expYear]) => {
  // The two spaces in the name must survive: blanks are removed from the number and the code, not
  // from the name.
  const values = { cardNumber, cardHolder: 'TARO  YAMADA', securityCode, expirationDate };
  expect(toCardTokenInput(values)).toEqual({ number, cvc, expMonth, expYear, name: 'TARO  YAMADA' });
});

// The last sample has the full length of five, but its final character is a blank and not a digit.
test.each([
  ['12/25', true],
  ['13/25', false],
  ['00/25', false],
  [`12/2${_}`, false],
])('expiry "%s": %s', (text, isValid) => {
  expect(expiryPattern.test(text)).toBe(isValid);
});

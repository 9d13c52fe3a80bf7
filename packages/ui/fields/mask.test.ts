/*
 * Checks the mask functions as pure text operations, without a browser. Each row of the table
 * gives a mask, the field before an edit, what the browser made of it and what should be shown,
 * with the caret drawn into the text.
 */
import { expect, test } from 'vitest';
import { applyMask, maskText, parseMask } from './mask';

const card = '0000 0000 0000 0000';

/** `|` is the caret, `_` an empty place. */
test.each([
  ['the first digit', card, '', '4|', '4|___ ____ ____ ____'],
  ['the last digit of a group', card, '411|_ ____ ____ ____', '4111|_ ____ ____ ____', '4111 |____ ____ ____'],
  ['a letter', card, '41|__ ____ ____ ____', '41x|__ ____ ____ ____', '41|__ ____ ____ ____'],
  ['a wide digit', card, '4|___ ____ ____ ____', '4１|___ ____ ____ ____', '41|__ ____ ____ ____'],
  ['a digit deleted in the middle', card, '4123| 5678 ____ ____', '412| 5678 ____ ____', '412|_ 5678 ____ ____'],
  ['a digit typed into the gap', card, '412|_ 5678 ____ ____', '4129|_ 5678 ____ ____', '4129 |5678 ____ ____'],
  ['typing behind the empty places', card, '41__ ____ ____ ____|', '41__ ____ ____ ____2|', '412|_ ____ ____ ____'],
  ['one digit too many', card, '4111 1111 1111 1111|', '4111 1111 1111 11112|', '4111 1111 1111 1111|'],
  ['a range cut out', card, '4111 |2222 3333| 4444', '4111 | 4444', '4111 |____ ____ 4444'],
  ['the last digit gone', card, '4|___ ____ ____ ____', '|___ ____ ____ ____', '|'],
  ['a paste with other separators', card, '', '4111-1111 1111 1111|', '4111 1111 1111 1111|'],
  ['a card grouped in another way', card, '', '3782 822463 10005|', '3782 8224 6310 005|_'],
  ['autofill with the caret in front', card, '41|__ ____ ____ ____', '|4111111111111111', '4111 1111 1111 1111|'],
  ['a separator typed by hand', '00/00', '12/|__', '12//|__', '12/|__'],
  ['a month of one digit', '00/00', '4|_/__', '4/|_/__', '04/|__'],
  ['backspace behind a separator', '00/00', '12/|__', '12|__', '12|/__'],
  ['autofill with a full year', '00/00', '', '12/2027|', '12/27|'],
  ['a date pasted with its time', '0000/00/00', '', '2023/4/1 09:05|', '2023/04/01|'],
  ['a date with other separators', '0000/00/00', '', '2023-4-12|', '2023/04/12|'],
  ['a fixed unit', '000km', '', '50|', '50|_km'],
  ['word characters', 'aa-a', '', 'x_7|', 'x_-7|'],
])('%s', (_, mask, previous, next, shown) => {
  // A selected range has two marks, so all of them must go.
  const plain = (text: string) => text.replaceAll('|', '');
  const slots = parseMask(mask);
  // Nothing is removed before the first mark, so its index is also the caret's offset: `412| 5678
  // ____ ____` gives 3.
  const result = applyMask(plain(previous), plain(next), next.indexOf('|'), slots, '_');
  expect(`${result.text.slice(0, result.caret)}|${result.text.slice(result.caret)}`).toBe(shown);
  // Masking a finished text again must change nothing, because a form may write back the value it
  // was given.
  expect(maskText(result.text, slots, '_')).toBe(result.text);
});

test('a stored text takes the shape of the mask', () => {
  expect(maskText('4111111111111111', parseMask(card))).toBe('4111 1111 1111 1111');
  expect(maskText('12', parseMask('0000'))).toBe('12\u2000\u2000');
  // The blank counts as a place already passed. Without it, the slash would follow a lone `1` and
  // turn it into `01`.
  expect(maskText('1\u2000/27', parseMask('00/00'))).toBe('1\u2000/27');
  // No row of blanks appears for an empty value.
  expect(maskText('', parseMask('0000'))).toBe('');
});

/*
 * Checks how `listOwnerRows` divides the copies into own and others, and in which order, by
 * comparing the numbers alone.
 */
import { expect, test } from 'vitest';
import { listOwnerRows } from './listOwnerRows';

interface Own {
  serialId: string | null;
  formattedSerialNumber: string | null;
}

/**
 * Each copy gets an id, since rows without one are left out; the case about a missing id therefore
 * spells out its serial.
 */
const own = (...numbers: (string | null)[]): Own[] =>
  numbers.map((formattedSerialNumber, index) => ({ serialId: `own-${index}`, formattedSerialNumber }));
const others = (...numbers: (string | null)[]) => numbers.map((formattedSerialNumber) => ({ formattedSerialNumber }));

// Columns: name, own serials, the page of others, then the numbers expected in each part. In the
// first case "#3" is in both inputs and stays only among the own.
test.each<[string, Own[] | null, { formattedSerialNumber: string | null }[] | null, unknown[], unknown[]]>([
  ['own copies come first, once, by number', own('#12', '#3'), others('#3', '#7'), ['#3', '#12'], ['#7']],
  ['numbers, not texts, are compared', own('#100', '#20', '#3'), [], ['#3', '#20', '#100'], []],
  ['a copy without a number counts as 0', own('#1', null), others(null), [null, '#1'], [null]],
  ['a serial without an id is not an own copy', [{ serialId: null, formattedSerialNumber: '#5' }], others('#5'), [], ['#5']],
  ['nobody has it', null, null, [], []],
])('%s', (_, serials, page, first, then) => {
  const rows = listOwnerRows(serials, page);
  expect(rows.own.map((row) => row.formattedSerialNumber)).toEqual(first);
  expect(rows.others.map((row) => row.formattedSerialNumber)).toEqual(then);
});

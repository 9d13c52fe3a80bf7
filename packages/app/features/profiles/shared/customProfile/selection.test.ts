/*
 * Checks the selection rules together: for each pair of selection and current item, what would be
 * saved and how two tiles are marked.
 */
import { expect, test } from 'vitest';
import { type CustomProfileItem, canSave, idToSave, markOf, type Selection } from './selection';

const item = (id: string): CustomProfileItem => ({ id, title: id, thumbnail: { uri: '' } });
const [sea, hills, nothing] = [item('sea'), item('hills'), item('')];

// `saves: false` means that saving isn't possible, while `saves: null` means that "none" is saved.
// Marks that a case leaves out are expected to be undefined.
test.each<[string, Selection, CustomProfileItem, { saves: string | null | false; sea?: string; hills?: string }]>([
  ['untouched, with an item', sea, sea, { saves: false, sea: 'setup' }],
  ['untouched, with an empty place', nothing, nothing, { saves: false }],
  ['another item', hills, sea, { saves: 'hills', sea: 'setup', hills: 'choosing' }],
  ['the first item', hills, nothing, { saves: 'hills', hills: 'choosing' }],
  ['none in place of an item', null, sea, { saves: null, sea: 'setup' }],
  ['none in an empty place', null, nothing, { saves: null }],
])('%s', (_, selected, current, { saves, ...marks }) => {
  // `&&` gives false when nothing can be saved, and otherwise the id. For null against `nothing`,
  // undefined differs from the empty id, so the result is null.
  expect(canSave(selected, current) && idToSave(selected)).toBe(saves);
  expect({ sea: markOf(sea, selected, current.id), hills: markOf(hills, selected, current.id) }).toEqual({
    sea: undefined,
    hills: undefined,
    ...marks,
  });
});

/*
 * Checks the order and the filtering of `chooseTopArtists` on a fixed search result of three
 * artists, comparing only ids.
 */
import { expect, test } from 'vitest';
import { chooseTopArtists } from './chooseTopArtists';

const found = ['most-followed', 'b', 'c'].map((id) => ({ id }));

// Each row holds the name, the tenant's ids, the blocked ids and the expected ids. An empty tenant
// list and null both keep the search's order.
test.each([
  ['in the order of the tenant', ['c', 'b'], [], ['c', 'b']],
  ['without a gap for one who has left', ['c', 'gone', 'b'], [], ['c', 'b']],
  ['without a gap for one who is blocked', ['c', 'b', 'most-followed'], ['b'], ['c', 'most-followed']],
  ['in the order of the search, where the tenant has none', [], ['c'], ['most-followed', 'b']],
  ['as found, while the tenant has said nothing', null, [], ['most-followed', 'b', 'c']],
])('%s', (_, topDisplayArtistIds, blockedUsers, shown) => {
  expect(chooseTopArtists(found, { topDisplayArtistIds, blockedUsers }).map(({ id }) => id)).toEqual(shown);
});

/*
 * Checks the filter language on a single record: which filters match, and which are refused with
 * an error. The last test reads the item index itself, on a freshly reset world, to see that
 * unpublished items stay out even without a filter.
 */
import { expect, test } from 'vitest';
import { resetWorld } from '../world/world.ts';
import { matchesFilter } from './filters.ts';
import { searchIndexes } from './indexes.ts';

const item = {
  objectID: 'i-1',
  organizationId: 'org',
  issuedByArtistId: 'artist-1',
  isPublished: true,
  salesStatus: 'active',
  review: { status: 'accepted' },
  publishedAtTimestamp: 1000,
};
/**
 * Ends at the operator, so each case adds its own number: the record's 1000 is within 1000 but not
 * within 999.
 */
const store =
  'issuedByArtistId:artist-1 AND isPublished:true AND salesStatus:active AND review.status:accepted AND publishedAtTimestamp <= ';

test.each([
  ['', true],
  [`${store}1000`, true],
  [`${store}999`, false],
  [`${store}1000 AND NOT objectID:i-1`, false],
  ['organizationId:org AND (objectID:i-2 OR objectID:i-1)', true],
  ['organizationId:foreign AND (objectID:i-2 OR objectID:i-1)', false],
  ['organizationId:org AND (objectID:i-2 OR objectID:i-3)', false],
  ['objectID:i-2 OR objectID:i-1', true],
])('%s: %s', (filter, matches) => {
  expect(matchesFilter(item, filter)).toBe(matches);
});

// The first two mix AND with OR outside or around parentheses; the last has neither a colon nor a
// comparison.
test.each([
  'organizationId:org AND objectID:i-2 OR objectID:i-1',
  '(organizationId:org AND objectID:i-2) OR objectID:i-1',
  'organizationId',
])('%s is refused', (filter) => {
  expect(() => matchesFilter(item, filter)).toThrow('filters');
});

test('without filters the search finds only published items', () => {
  resetWorld();
  const found = searchIndexes.items?.read().map(({ objectID }) => objectID);
  expect(found).toContain('s-multi');
  expect(found).not.toContain('s-draft');
  expect(found).not.toContain('s-future');
});

// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { searchFilters } from './searchFilters';
import { createSearchIndexNames } from './searchIndexNames';

const organization = `organizationId:${EnvironmentConfig.organizationId}`;
/**
 * The 99 is the second argument of `itemStoreArtist` and ends up as the upper bound of the
 * publication time.
 */
const onSale =
  'issuedByArtistId:a-1 AND isPublished:true AND salesStatus:active AND review.status:accepted AND publishedAtTimestamp <= 99';

// An artist id that is empty or contains spaces, quotes or brackets yields no filter at all,
// because its text would become part of the condition: `a-1 OR isPublished:false` would also match
// unpublished items. An unusable item id costs only the exclusion, which leaves plain `onSale`.
test.each([
  [searchFilters.topDisplayArtists(['a', 'b']), `${organization} AND (objectID:a OR objectID:b)`],
  [searchFilters.topDisplayArtists([]), organization],
  [searchFilters.topDisplayArtists(undefined), organization],
  [searchFilters.itemStoreArtist('a-1', 99), onSale],
  [searchFilters.itemStoreArtist('a-1', 99, 'i-1'), `${onSale} AND NOT objectID:i-1`],
  [searchFilters.itemStoreArtist('', 99, 'i-1'), undefined],
  [searchFilters.itemStoreArtist('a-1 OR isPublished:false', 99), undefined],
  [searchFilters.itemStoreArtist('"a-1"', 99), undefined],
  [searchFilters.itemStoreArtist('(a-1)', 99), undefined],
  [searchFilters.itemStoreArtist('a-1', 99, 'i-1 OR isPublished:false'), onSale],
])('%s', (filter, expected) => {
  expect(filter).toBe(expected);
});

// An environment other than the three known ones gets the bare index name, without a prefix.
test.each([
  ['development', 'dev_items'],
  ['staging', 'stg_items'],
  ['production', 'prod_items'],
  ['elsewhere', 'items'],
])('%s searches %s', (environment, items) => {
  expect(createSearchIndexNames(environment).items).toBe(items);
});

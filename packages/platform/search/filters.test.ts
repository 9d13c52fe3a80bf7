import { expect, test } from 'vitest';
import { matchesFilter } from './filters.ts';

const item = {
  objectID: 'i-1',
  organizationId: 'org',
  issuedByArtistId: 'artist-1',
  isPublished: true,
  salesStatus: 'active',
  review: { status: 'accepted' },
  publishedAtTimestamp: 1000,
};
const store =
  'issuedByArtistId:artist-1 AND isPublished:true AND salesStatus:active AND review.status:accepted AND publishedAtTimestamp <= ';

test.each([
  ['', true],
  [`${store}1000`, true],
  [`${store}999`, false],
  [`${store}1000 AND NOT objectID:i-1`, false],
  ['organizationId:org AND objectID:i-2 OR objectID:i-1', true],
  ['organizationId:foreign AND objectID:i-2 OR objectID:i-1', false],
  ['organizationId:org AND objectID:i-2 OR objectID:i-3', false],
])('%s: %s', (filter, matches) => {
  expect(matchesFilter(item, filter)).toBe(matches);
});

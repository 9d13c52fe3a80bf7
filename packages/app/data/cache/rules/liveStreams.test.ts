/*
 * Checks the live stream fields for a stream of 25 hours and for premium streams seen by a member,
 * a stranger and the artist.
 */
import { setCacheAccount } from '../../client/account';
import { hour, now, testFields } from './testing';

// The last row needs this account, since its artist has the id "star".
await setCacheAccount('star');

const membersOnly = (patron: object | null, id = 'x') => ({ isPremium: true, artist: { __typename: 'Artist', id, patron } });

testFields([
  ['LiveStream', 'liveStreamDuration', { startedAt: now, endedAt: now + 25 * hour }, '01:00:00'],
  ['LiveStream', 'isAccessible', membersOnly({ __typename: 'Patron', id: 'p' }), true],
  ['LiveStream', 'isAccessible', membersOnly(null), false],
  ['LiveStream', 'isAccessible', membersOnly(null, 'star'), true],
]);

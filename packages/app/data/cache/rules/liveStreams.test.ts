import { hour, now, testFields } from './testing';

const membersOnly = (patron: object | null) => ({ isPremium: true, artist: { __typename: 'Artist', id: 'x', patron } });

testFields([
  ['LiveStream', 'liveStreamDuration', { startedAt: now, endedAt: now + 25 * hour }, '01:00:00'],
  ['LiveStream', 'isAccessible', membersOnly({ __typename: 'Patron', id: 'p' }), true],
  ['LiveStream', 'isAccessible', membersOnly(null), false],
]);
